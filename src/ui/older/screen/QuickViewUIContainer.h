// A small view of the blessing of Dangun. The next tap closes it.
#pragma once

#include "engine/Component.h"

class Text;

class QuickViewUIContainer : public Component {
public:
    void OpenDangunQuickView();
    void ShowDangun(); // what the blessing brings, and how much is left
    void Close();
    void CashShopOpen(); // only says that there is nothing to buy here yet

    Ref<SceneObject> DangunQuickViewGObj;
    Ref<Text> Text_DangunContentVar, Text_DangunLeft;

    QuickViewUIContainer() : Component(Steps::None) {}

private:
    void _QuickViewOpen(); // until the next tap
};
