// Makes its rectangle as large as its content needs, which can be a text, a picture or a layout.
#pragma once

#include "engine/Component.h"
#include "engine/EnumMember.h"

enum class Axis;

class SizeFitter : public Component {
public:
    enum class Fit { None, Least, Preferred };
    Fit Width() const { return width; }
    Fit Height() const { return height; }
    void SetFit(Fit newWidth, Fit newHeight);
    void SetWidthFit(Fit fit) { SetFit(fit, height); }
    void SetHeightFit(Fit fit) { SetFit(width, fit); }

    void Apply(Axis axis) const;

    SizeFitter() : Component(Steps::None) {}

protected:
    void Attached() override;
    void Enabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    Fit width = Fit::None, height = Fit::None;
};

EnumMembers MembersOf(SizeFitter::Fit);
