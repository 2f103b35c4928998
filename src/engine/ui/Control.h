// The base of what the player operates: buttons, toggles, sliders, fields.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/ui/PointerHandlers.h"

class Graphic;

class Control : public Component,
                public PointerDownHandler,
                public PointerUpHandler,
                public PointerEnterHandler,
                public PointerExitHandler {
public:
    // The own switch. Off, it looks pale and does nothing, but still keeps touches from what lies behind.
    bool Interactable() const { return interactable; }
    void SetInteractable(bool on);
    // Whether it can be used now: also switched on, and not locked by a canvas group.
    bool IsUsable() const;
    static const Color DeadTint;  // flat and pale: of what does nothing at the moment
    static const Color LitTint;   // under the mouse
    static const Color DeadWords; // of its words, which stay readable

    // The picture that shows its state by a tint; the one on the same object when left out.
    Ref<Graphic> Target;
    // What a press tells the player while the control is switched off or its picture takes no touches. Layouts say it
    // as `why`.
    void SetWhyDead(const std::string& why);
    bool HasWhyDead() const { return !whyDead.empty(); }
    static void (*PressedDead)(const std::string& why); // tells it
    // Off for controls whose look only code changes.
    bool ShowsState = true;
    // It lights up a little while the mouse points at it, or what it lies over when it can't be seen itself. Off for
    // what is no button to the eye.
    bool LightsUp = true;
    bool IsPointedAt() const { return pointedAt; } // by the mouse; fingers only press
    // The mouse has come over a control that can be used, or has left one.
    static inline Handlers<Control&, bool> Pointed;
    bool IsPressed() const { return pressed; }

    void OnPointerDown(PointerData& pointer) override;
    void OnPointerUp(PointerData& pointer) override;
    void OnPointerEnter(PointerData& pointer) override;
    void OnPointerExit(PointerData& pointer) override;

protected:
    explicit Control(Steps steps) : Component(steps) {}
    void Attached() override;
    void Disabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;
    void StateChanged() const;
    bool TellWhyDead() const; // false when it can be pressed, or has no reason

private:
    bool HasReason() const; // it does nothing now, and can say why
    void SetPointedAt(bool on);
    Ref<Graphic> Look() const;
    List<Ref<Graphic>> FindCovered() const;
    List<Ref<Graphic>> covered; // lit in its place
    std::string whyDead;
    bool interactable = true, pressed = false, pointedAt = false;
};
