// Tells layouts other sizes than an object's content would.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class LayoutElement : public Component {
public:
    // Below 0 the content decides.
    Vector2 Least() const { return settings.Least; }
    Vector2 Preferred() const { return settings.Preferred; }
    Vector2 Flexible() const { return settings.Flexible; }
    void SetLeast(Vector2 size);
    void SetPreferred(Vector2 size);
    void SetFlexible(Vector2 share); // of the room that is left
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
