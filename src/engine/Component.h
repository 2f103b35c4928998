// The base of everything that lives on a scene object. A class overrides the hooks it needs; each runs guarded.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

class CopyMap;
class SceneObject;
struct ActionArgument;

class Component : public Referable {
public:
    // The object it lives on.
    SceneObject& Object() const { return *object; }
    template <typename T>
    Ref<T> GetComponent() const; // the first of its class on the same object; none without one

    // Its own switch, beside the object's: off, it gets no steps. A hidden object's components are off with it.
    bool IsEnabled() const { return isEnabled; }
    void SetEnabled(bool on);
    bool IsActiveAndEnabled() const;

    // --- Routines: see engine/Routine.h. Hiding or destroying the object ends them for good.
    RunningRoutine Start(Routine routine);
    // Fills the slot before the routine's first step.
    void Start(RunningRoutine& slot, Routine routine);
    void Stop(const RunningRoutine& routine); // none or ended: nothing happens
    void StopAllRoutines();

    // --- Delayed calls of its described operations, by name. They come also while the object is hidden, and die with
    // the component. Several of one name may wait; 0 s means the next pass.
    void After(std::string_view action, float seconds);
    void Repeat(std::string_view action, float first, float every);
    void CancelDelayed(std::string_view action);
    void CancelAllDelayed();
    bool IsDelayed(std::string_view action) const;
    // The same for a call that no template or name needs to reach.
    void After(std::string_view name, float seconds, std::function<void()> call);
    void Repeat(std::string_view name, float first, float every, std::function<void()> call);

    // Runs a described operation by name; false when the class has none of that name.
    bool RunAction(std::string_view action);
    bool RunAction(std::string_view action, const ActionArgument& argument);

protected:
    // Components that need no steps say so; widgets do. All other hooks reach them all the same.
    enum class Steps { EveryFrame, None };
    explicit Component(Steps steps = Steps::EveryFrame) : steps(steps) {}

    // Once, when it is added to its object, not when it is copied: for what must stand beside it.
    virtual void Attached() {}
    // Once, inside the call that makes it, with its described fields filled.
    virtual void Created() {}
    // Inside the call that shows or hides it, also at creation when visible.
    virtual void Enabled() {}
    virtual void Disabled() {}
    // Once, before its first step.
    virtual void Started() {}
    virtual void FixedStep() {} // every 0.02 s of game time
    virtual void Step() {}      // every frame
    virtual void LateStep() {}  // every frame, after all steps, routines and animation
    virtual void Destroyed() {}
    virtual void FocusChanged(bool /*focused*/) {}
    virtual void PauseChanged(bool /*paused*/) {}
    virtual void Quitting() {}
    // After a copy's described fields are filled: takes over what the description doesn't tell.
    virtual void CopiedFrom(const Component& /*original*/, const CopyMap& /*copies*/) {}

private:
    friend class SceneObject;
    friend class SceneWorld;

    SceneObject* object = nullptr;
    Steps steps;
    bool isEnabled = true;
    bool created = false, running = false, started = false;
};
