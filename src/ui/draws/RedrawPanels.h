// What can be drawn again, a panel for each kind. They differ in their data and texts only.
#pragma once

#include "ui/draws/RedrawPanel.h"

class MapaeRedrawCon : public RedrawPanel {
public:
    MapaeRedrawCon();
};
// Of the zodiac stones.
class Control_EightStone_Redraw : public RedrawPanel {
public:
    Control_EightStone_Redraw();
};
class Control_SuhoRedraw : public RedrawPanel {
public:
    Control_SuhoRedraw();
};
class Control_TransformRedraw : public RedrawPanel {
public:
    Control_TransformRedraw();
};
