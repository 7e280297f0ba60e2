"""wayland.py WATCHED_APP: a desktop without an X server, which ends while the app is open."""
import subprocess
import sys

from desktop import PATIENCE, Desktop, until

SOCKET = "wayland-of-test"

with Desktop() as desktop:
    desktop.open("1024x600")
    compositor = desktop.start("weston", "--backend=x11-backend.so", "--use-pixman", "--fullscreen", f"--socket={SOCKET}",
                               stdout=subprocess.DEVNULL, stderr=subprocess.DEVNULL)
    until("the compositor", (desktop.home / SOCKET).exists)
    desktop.environment |= {"WAYLAND_DISPLAY": SOCKET, "SDL_VIDEODRIVER": "wayland", "FIRST_SCENE": "ColoringMenu"}
    app = desktop.start(sys.argv[1])
    until("the menu", lambda: desktop.find("Cat"))
    until("the size that leaves room for the title", lambda: desktop.sight()["screen"] == {"x": 1024, "y": 544})
    compositor.terminate()
    assert app.wait(PATIENCE) == 0
