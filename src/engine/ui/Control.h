// The base class of everything that the player operates: buttons, toggles, sliders and input fields. A control can be
// dead in two ways:
//   - It is switched off (SetInteractable). Then it looks pale, and touches end at it.
//   - Its picture takes no touches (Graphic::TakesTouches). Then it looks as usual, and touches go through it.
// With a reason (SetWhyDead), a press shows that in both cases, and so touches never go through it.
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
    bool Interactable() const { return interactable; }
    void SetInteractable(bool on);
    // Makes the texts in `place` pale, but still readable, that belong to the control `own` or, if it is null, to none.
    static void SetWordsPale(const SceneObject& place, const Ref<Control>& own, bool on);
    // Whether the player can use it now: it is switched on, isn't dead for a reason (see SetWhyDead), and no canvas
    // group locks it.
    bool IsUsable() const;

    // The picture that shows the control's state (see Graphic::StateTint). By default it is the one on the same object.
    Ref<Graphic> Target;
    // Sets the text that the player gets when pressing the control while it is dead. In layouts it is `why`.
    void SetWhyDead(const std::string& why);
    bool HasWhyDead() const { return !whyDead.empty(); }
    static void (*PressedDead)(const std::string& why); // shows that text to the player
    // False for a control whose look is only changed by code.
    bool ShowsState = true;
    // Whether the control lights up a little under the mouse. If it is invisible, the picture below it lights up
    // instead. False for a control that doesn't look like a button.
    bool LightsUp = true;
    // Called when the mouse comes over a control that can be used (true), and when it leaves one (false).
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
    bool IsDeadForAReason() const; // it does nothing at present, and has a text that says why
    void TellWhyDead() const;      // shows that text

private:
    void SetPointedAt(bool on);
    Ref<Graphic> Look() const;
    List<Ref<Graphic>> FindCovered() const;
    List<Ref<Graphic>> covered; // pictures that light up in its place
    std::string whyDead;
    bool interactable = true, pressed = false;
    bool pointedAt = false; // only by the mouse, since a finger either presses or isn't there
};
