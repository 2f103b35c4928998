// What all scene objects share: the list of objects without a parent, the components that get steps, delayed calls, and
// the destruction of objects. Only the engine's own sources use it.
#pragma once

#include "engine/SceneObject.h"

class SceneWorld {
public:
    static std::vector<SceneObject*> Roots;

    // Called when a component becomes active, and when it stops being so.
    static void Join(Component* component);
    static void Leave(Component* component);

    static void RunFixedSteps();
    static void RunStarted();
    static void RunSteps();
    static void RunLateSteps();
    static void TellFocus(bool focused);
    static void TellPause(bool paused);
    static void TellQuitting();

    static void QueueDestroy(const Ref<Referable>& target);
    static void DestroyQueued();
    static void DestroyScene(); // spares the objects that are kept across scenes
    static void DestroyAll();

    struct DelayedCall {
        Ref<Component> Owner;
        std::string Name;
        std::function<void()> Run;     // if empty, the component's described operation of that name is called
        double Due;                    // in game time, as are the seconds between two calls
        std::optional<double> Every{}; // none for a single call
        // Filled by AddDelayed.
        uint64_t Order = 0;
        int MadeInFrame = 0;
        int Press = 0; // behind the call, see PressTrail
    };
    static void AddDelayed(DelayedCall call);
    static void CancelDelayed(const Component& owner, std::string_view name);
    static void CancelAllDelayed(const Component& owner);
    static bool IsDelayed(const Component& owner, std::string_view name);
    static void RunDelayed();

private:
    friend class SceneObject;
    friend class Component;
    template <typename F>
    static void ForEach(F hook); // for the components that get steps
    static void StepAll(const char* name, void (Component::*step)());
    template <typename F>
    static void TellAll(const char* where, F hook); // for all active components
    // The objects and everything below them, each object before its children.
    static std::vector<SceneObject*> WithAllBelow(std::vector<SceneObject*> objects);
    static void Delete(SceneObject* object);
    static void Delete(Component* component);
    static void End(Component* component);
};
