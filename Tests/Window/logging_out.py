"""logging_out.py WATCHED_APP: the desktop goes while a child paints."""
import sys
import time

from desktop import PATIENCE, Desktop

with Desktop() as desktop:
    desktop.open("960x540")
    desktop.environment["FIRST_SCENE"] = "ColoringMenu"
    app = desktop.start(sys.argv[1])
    desktop.click("Cat")
    desktop.paint()
    time.sleep(0.7)
    assert not desktop.saved("texture_0.png")
    desktop.display.terminate()
    assert app.wait(PATIENCE) == 0
    assert desktop.saved("texture_0.png")
