"""gnome.py WATCHED_APP: under GNOME's window manager, which decides for itself which window comes to the front, and how
large one is that opens maximised."""
import subprocess
import sys

from desktop import PATIENCE, Desktop, until

SILENT = {"stdout": subprocess.DEVNULL, "stderr": subprocess.DEVNULL}
SOCKET = "gnome-of-test"


class Gnome(Desktop):
    def _start_window_manager(self):
        self._start_mutter("--x11")
        until("the window manager", lambda: "Mutter" in self.run("wmctrl", "-m"))

    def _start_mutter(self, *options):
        self.start("dbus-run-session", "mutter", *options, **SILENT)

    def open_wayland(self, size):
        self.environment["MUTTER_DEBUG_DUMMY_MODE_SPECS"] = size
        self._start_mutter("--wayland", "--nested", "--no-x11", f"--wayland-display={SOCKET}")
        until("the compositor", (self.home / SOCKET).exists)
        self.environment |= {"WAYLAND_DISPLAY": SOCKET, "SDL_VIDEODRIVER": "wayland"}


def open_menu(desktop):
    app = desktop.start(sys.argv[1])
    until("the menu", lambda: desktop.find("Cat"))
    return app


def a_second_start_brings_it_to_the_front(desktop):
    assert desktop.start(sys.argv[1]).wait(PATIENCE) == 0
    until("the window in front", lambda: desktop.sight()["isSeen"] and desktop.is_in_front())


with Gnome() as desktop:
    desktop.open("960x540")
    desktop.environment["FIRST_SCENE"] = "ColoringMenu"
    app = open_menu(desktop)
    desktop.start("xev", "-name", "Other", "-geometry", "60x60+0+0", **SILENT)
    until("another window in front", lambda: desktop.run("wmctrl", "-a", "Other") or desktop.is_in_front("Other"))
    a_second_start_brings_it_to_the_front(desktop)
    desktop.run("xdotool", "windowminimize", desktop.window())
    until("the window minimised", lambda: not desktop.sight()["isSeen"])
    a_second_start_brings_it_to_the_front(desktop)
    app.terminate()
    assert app.wait(PATIENCE) == 0

    desktop.open_wayland("900x500")
    open_menu(desktop)
    until("the size below the title", lambda: desktop.sight()["screen"] == {"x": 900, "y": 476})
