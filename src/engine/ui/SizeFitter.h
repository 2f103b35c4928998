// Gives its rectangle the size that its content needs: a text's, a picture's, a layout's.
#pragma once

#include "engine/Component.h"
#include "engine/NamedValue.h"

class SizeFitter : public Component {
public:
    enum class Fit { None, Least, Preferred };
    Fit Width() const { return fits[0]; }
    Fit Height() const { return fits[1]; }
    void SetFit(Fit width, Fit height);
    void SetHeightFit(Fit fit) { SetFit(fits[0], fit); }

    void Apply(int axis) const;

    SizeFitter() : Component(Steps::None) {}

protected:
    void Attached() override;
    void Enabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    std::array<Fit, 2> fits{Fit::None, Fit::None};
};

std::span<const NamedValue> MembersOf(SizeFitter::Fit);
