"""story.py WATCHED_APP: a family's first afternoon with the app's window, played with a real mouse."""
import signal
import subprocess
import sys

from desktop import PATIENCE, Desktop, until


def start_app(desktop):
    return desktop.start(sys.argv[1])


def fills_the_display(desktop):
    desktop.point_at("GetStartedButton")
    (width, height), screen = desktop.size(), desktop.sight()["screen"]
    assert width == 960 and 480 < height < 540, (width, height)
    assert (screen["x"], screen["y"]) == (width, height), screen


def the_desktop_keeps_its_effects(desktop):
    bypass = desktop.run("xprop", "-id", desktop.window(), "_NET_WM_BYPASS_COMPOSITOR")
    assert not bypass.endswith("= 1"), bypass


def the_click_that_brings_the_focus_counts(desktop):
    desktop.start("xev", "-name", "Other", "-geometry", "60x60+0+0", stdout=subprocess.DEVNULL)
    until("another window", lambda: desktop.window("Other"))
    desktop.run("wmctrl", "-a", "Other")
    until("the other window in front", lambda: desktop.is_in_front("Other"))
    desktop.click("GetStartedButton")
    until("the next page", lambda: desktop.find("Year4/Disabled"))


def a_second_start_brings_it_back_as_it_was(desktop):
    size = desktop.size()
    desktop.run("xdotool", "mousedown", 1)
    until("the finger", lambda: desktop.sight()["fingers"] == 1)
    desktop.run("xdotool", "windowminimize", desktop.window())
    until("the window minimised", lambda: not desktop.sight()["isSeen"])
    desktop.run("xdotool", "mouseup", 1)
    assert start_app(desktop).wait(PATIENCE) == 0
    until("the window in front", lambda: desktop.sight()["isSeen"] and desktop.is_in_front())
    assert desktop.size() == size


def the_first_press_after_that_counts(desktop):
    desktop.click("YearsPage/Card/ButtonSkip")
    until("the next page", lambda: desktop.find("Space/Disabled"))


def a_start_waits_for_the_one_that_leaves(desktop, first):
    first.send_signal(signal.SIGSTOP)  # so that it is still there, however slowly the second one comes up
    first.terminate()
    second = start_app(desktop)
    until("the second start's call", lambda: is_pending(signal.SIGUSR1, first))
    first.send_signal(signal.SIGCONT)
    assert first.wait(PATIENCE) == 0
    until("the menu of modes", lambda: desktop.sight()["scene"] == "ModeMenu")
    return second


def is_pending(number, process):
    with open(f"/proc/{process.pid}/status") as status:
        pending = next(int(line.split()[1], 16) for line in status if line.startswith("ShdPnd:"))
    return pending >> (number - 1) & 1


def closing_ends_it(desktop, app):
    desktop.run("wmctrl", "-ic", desktop.window())
    assert app.wait(PATIENCE) == 0


with Desktop() as desktop:
    desktop.open("960x540")
    app = start_app(desktop)
    fills_the_display(desktop)
    the_desktop_keeps_its_effects(desktop)
    the_click_that_brings_the_focus_counts(desktop)
    a_second_start_brings_it_back_as_it_was(desktop)
    the_first_press_after_that_counts(desktop)
    app = a_start_waits_for_the_one_that_leaves(desktop, app)
    closing_ends_it(desktop, app)
