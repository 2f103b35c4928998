#include "engine/world/Animated.h"

#include "engine/App.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Guard.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/world/AnimationTable.h"

COMPONENT(Animated, Component, FIELDS(), ACTIONS())

// Everything that plays now. Who stops leaves a gap until the pass is over, so that a walk goes on.
class AnimationPass {
public:
    static void Add(Animated* animated) {
        static int pass = App::OnAnimation.Add(&AnimationPass::Run);
        (void)pass;
        animated->place = static_cast<int>(playing.size());
        playing.push_back(animated);
    }
    static void Remove(Animated* animated) {
        if (animated->place < 0) return;
        playing[animated->place] = nullptr;
        animated->place = -1;
        hasGaps = true;
    }

private:
    static void Run() {
        float seconds = Clock::FrameTime();
        for (size_t i = 0, count = playing.size(); i < count; ++i)
            if (Animated* animated = playing[i]) Guarded("animation", [&] { animated->Advance(seconds); });
        if (!hasGaps) return;
        hasGaps = false;
        std::erase(playing, nullptr);
        for (size_t i = 0; i < playing.size(); ++i) playing[i]->place = static_cast<int>(i);
    }
    static inline std::vector<Animated*> playing;
    static inline bool hasGaps = false;
};

void Animated::Enabled() {
    AnimationPass::Add(this);
}
void Animated::Disabled() {
    AnimationPass::Remove(this);
}

void Animated::RunEvents(const ClipInfo& clip, float from, float to) {
    for (const ClipEvent& event : clip.Events)
        if (event.At > from && event.At <= to) RunEvent(event);
}

void Animated::RunEvent(const ClipEvent& event) {
    ActionArgument argument;
    if (event.HasArgument) {
        // A number reaches operations that take a text, too.
        argument = ActionArgument(event.With);
        argument.Amount = ParseNumberOr<double>(event.With, 0);
    }
    for (const Ref<Component>& component : Object().Components())
        if (component && component->RunAction(event.Call, argument)) return;
}
