// Opens a page of a window, whichever kind of tabs the window has: it is a UIConBase_Tab, or its tabs call an action
// ClickMainTab, ClickMainTap, OnMainTabClick or ClickTab with the number of the page.
#pragma once

class UICon;

void ChooseMainTab(UICon& window, int tab);
void ChooseSubTab(UICon& window, int tab); // of the page that is open
