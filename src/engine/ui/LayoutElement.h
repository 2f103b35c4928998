// Gives an object another size in its parent's layout than its content would.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class LayoutElement : public Component {
public:
    // A negative length leaves the choice to the content.
    Vector2 Least() const { return settings.Least; }
    Vector2 Preferred() const { return settings.Preferred; }
    Vector2 Flexible() const { return settings.Flexible; }
    void SetLeast(Vector2 size);
    void SetPreferred(Vector2 size);
    void SetFlexible(Vector2 share); // its share of the room that is left over
    bool IgnoresLayout() const { return settings.Ignored; }
    void SetIgnoresLayout(bool on);

    LayoutElement() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    void Changed() const;
    struct Settings {
        Vector2 Least{-1, -1}, Preferred{-1, -1}, Flexible{-1, -1};
        bool Ignored = false;
    } settings;
};
