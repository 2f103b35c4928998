// Opens a page of a window, whichever kind of tabs the window has.
#pragma once

class UICon;

void ChooseMainTab(UICon& window, int tab);
