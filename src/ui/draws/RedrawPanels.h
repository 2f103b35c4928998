// The lists of pieces that can be drawn again, one class for each kind. Only their data and texts differ.
#pragma once

#include "ui/draws/RedrawPanel.h"

class MapaeRedrawCon : public RedrawPanel {
public:
    MapaeRedrawCon();
};
// For zodiac stones.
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
