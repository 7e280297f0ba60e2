"""logging_out.py WATCHED_APP: the desktop ends while a child paints, in each way that desktops do."""
import sys
import time

from desktop import Desktop

SOON = 15  # seconds; a driver that waits for the lost display takes longer


def the_display_ends(desktop):
    desktop.display.terminate()


def the_display_crashes(desktop):
    desktop.display.kill()


def the_window_goes_before_its_display(desktop):
    desktop.run("xdotool", "windowclose", desktop.window())


for end in the_display_ends, the_display_crashes, the_window_goes_before_its_display:
    with Desktop() as desktop:
        app = desktop.open_picture(sys.argv[1])
        time.sleep(0.7)
        assert not desktop.saved("texture_0.png")
        end(desktop)
        assert app.wait(SOON) == 0, end.__name__
        assert desktop.saved("texture_0.png"), end.__name__
