// The base class of all components, which give scene objects their behaviour. A class overrides the hooks that it
// needs. Exceptions that a hook throws are logged.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

class CopyMap;
class SceneObject;
struct ActionArgument;

class Component : public Referable {
public:
    // The object that the component is on.
    SceneObject& Object() const { return *object; }
    template <typename T>
    Ref<T> GetComponent() const; // the first component of that class on the same object; null without one

    // Switches the component itself on or off. While it is off, or its object is hidden, its steps aren't called.
    bool IsEnabled() const { return isEnabled; }
    void SetEnabled(bool on);
    bool IsActiveAndEnabled() const;

    // --- Routines, see engine/Routine.h. Hiding or destroying the object ends them for good.
    RunningRoutine Start(Routine routine);
    // Stores the routine in `slot` before its first step, so that the step can already use it.
    void Start(RunningRoutine& slot, Routine routine);
    void Stop(const RunningRoutine& routine); // does nothing for an empty handle and for a routine that has ended
    void StopAllRoutines();

    // --- Delayed calls of the class's described operations, by name. They are made even while the object is hidden,
    // but not after the component is destroyed. Several calls of one name may wait. After 0 seconds, the call is made
    // in the next pass.
    void After(std::string_view action, float seconds);
    void Repeat(std::string_view action, float first, float every);
    void CancelDelayed(std::string_view action);
    void CancelAllDelayed();
    bool IsDelayed(std::string_view action) const;
    // Delayed calls of any function. The name is only for CancelDelayed and IsDelayed.
    void After(std::string_view name, float seconds, std::function<void()> call);
    void Repeat(std::string_view name, float first, float every, std::function<void()> call);

    // What it does in the interface: see InterfaceTree.
    enum class InterfaceRole { None, Look, Group, Mask };
    virtual InterfaceRole RoleInInterface() const { return InterfaceRole::None; }

    // Runs a described operation by name. False when the class has no operation of that name.
    bool RunAction(std::string_view action);
    bool RunAction(std::string_view action, const ActionArgument& argument);

protected:
    // A component that needs no steps passes None, as widgets do. Its other hooks are called all the same.
    enum class Steps { EveryFrame, None };
    explicit Component(Steps steps = Steps::EveryFrame) : steps(steps) {}

    // Called once, when it is added to its object, but not when it is copied. A class adds the other components that it
    // needs here.
    virtual void Attached() {}
    // Called once, as soon as the component is complete and its described fields are filled.
    virtual void Created() {}
    // Called whenever the component begins or stops to be active, also at its creation when its object is visible.
    virtual void Enabled() {}
    virtual void Disabled() {}
    // Called once, before the first step.
    virtual void Started() {}
    virtual void FixedStep() {} // every 0.02 s of game time
    virtual void Step() {}      // every frame
    virtual void LateStep() {}  // every frame, after all steps, routines and animation
    virtual void Destroyed() {}
    virtual void FocusChanged(bool /*focused*/) {}
    virtual void PauseChanged(bool /*paused*/) {}
    virtual void Quitting() {}
    // Called once a copy's described fields are filled. Copies the fields that aren't described.
    virtual void CopiedFrom(const Component& /*original*/, const CopyMap& /*copies*/) {}

private:
    friend class SceneObject;
    friend class SceneWorld;

    SceneObject* object = nullptr;
    Steps steps;
    bool isEnabled = true;
    bool created = false; // Created has been called; before that, only Attached is
    bool running = false; // Enabled has been called, and Disabled not since then
    bool started = false; // Started has been called; no step is called before
};
