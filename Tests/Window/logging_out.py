"""logging_out.py WATCHED_APP: the desktop goes while a child paints, all at once or the app's window first."""
import sys
import time

from desktop import PATIENCE, Desktop


def the_display_ends(desktop):
    desktop.display.terminate()


def the_window_goes_before_its_display(desktop):
    desktop.run("xdotool", "windowclose", desktop.window())


for end in the_display_ends, the_window_goes_before_its_display:
    with Desktop() as desktop:
        app = desktop.open_picture(sys.argv[1])
        time.sleep(0.7)
        assert not desktop.saved("texture_0.png")
        end(desktop)
        assert app.wait(PATIENCE) == 0, end.__name__
        assert desktop.saved("texture_0.png"), end.__name__
