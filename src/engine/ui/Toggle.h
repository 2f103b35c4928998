// A switch that shows a mark while it is on.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/ui/Control.h"

class Toggle;

// At most one toggle of a group is on. The player can only switch it off by choosing another one.
class ToggleGroup : public Component {
public:
    ToggleGroup() : Component(Steps::None) {}

private:
    friend class Toggle;
    List<Ref<Toggle>> members;
};

class Toggle : public Control, public PointerClickHandler {
public:
    bool IsOn() const { return on; }
    // Raises the event if the state changes, even if code calls it. A handler of the event may call Set again.
    void Set(bool newOn);
    void SetSilently(bool newOn);
    Handlers<bool> OnChanged;

    Ref<Graphic> Mark;
    const Ref<ToggleGroup>& Group() const { return group; }
    void SetGroup(const Ref<ToggleGroup>& newGroup);

    void OnPointerClick(PointerData& pointer) override;

    explicit Toggle(Steps steps = Steps::None) : Control(steps) {}

protected:
    void Created() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    enum class Event { Raised, Silent };
    void Change(bool newOn, Event event);
    void SwitchOthersOff(Event event);
    void ShowMark() const;

    Ref<ToggleGroup> group;
    bool on = false;
};
