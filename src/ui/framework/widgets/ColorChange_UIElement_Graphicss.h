// Tints or darkens a whole part of the interface, and gives it its colours back.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Graphic;

class ColorChange_UIElement_Graphicss : public Component {
public:
    void DataSave(); // takes over what it finds now, after giving back what it had changed
    void Restore();
    // Both go by the saved colours.
    void Color_MultiplicationWithOriginalColor(const Color& Multiplicationed_Color);
    void BrightnesChange_WithOriginColor(float BrightnesAmount); // 1 is as it was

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
