// Who opens a window can choose one of its pages, whatever kind of tabs it has.
#pragma once

class UICon;

void ChooseMainTab(UICon& window, int tab);
