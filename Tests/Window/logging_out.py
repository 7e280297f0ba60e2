"""logging_out.py WATCHED_APP: the desktop goes while a child paints."""
import sys
import time

from desktop import PATIENCE, Desktop

with Desktop() as desktop:
    app = desktop.open_picture(sys.argv[1])
    time.sleep(0.7)
    assert not desktop.saved("texture_0.png")
    desktop.display.terminate()
    assert app.wait(PATIENCE) == 0
    assert desktop.saved("texture_0.png")
