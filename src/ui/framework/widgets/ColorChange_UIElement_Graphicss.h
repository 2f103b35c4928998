// Tints or darkens all parts of its object, and can restore their colours.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Graphic;

class ColorChange_UIElement_Graphicss : public Component {
public:
    void DataSave(); // undoes its own changes, then remembers the colours of all parts
    void Restore();
    void Color_Change(const Color& Changed_Color); // gives all parts this colour
    // These two start from the colours that were remembered.
    void Color_MultiplicationWithOriginalColor(const Color& Multiplicationed_Color);
    void BrightnesChange_WithOriginColor(float BrightnesAmount); // 1: unchanged

    ColorChange_UIElement_Graphicss() : Component(Steps::None) {}

protected:
    void Created() override { DataSave(); }

private:
    struct Saved {
        Ref<Graphic> Part;
        Color Original;
    };
    List<Saved> saved;
};
