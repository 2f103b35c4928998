// A small view of the blessing of Dangun. The next tap closes it.
#pragma once

#include "engine/Component.h"

class Text;

class QuickViewUIContainer : public Component {
public:
    void OpenDangunQuickView();
    void ShowDangun();
    void Close();
    void CashShopOpen();

    Ref<SceneObject> DangunQuickViewGObj;
    Ref<Text> Text_DangunContentVar, Text_DangunLeft;

    QuickViewUIContainer() : Component(Steps::None) {}

private:
    void _QuickViewOpen(); // until the next tap
};
