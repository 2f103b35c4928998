#include "engine/world/Animated.h"

#include "engine/App.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Guard.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/world/AnimationTable.h"

// Everything that plays now. A component that stops leaves a gap in the list, so that a loop over it can go on. The
// gaps are closed after the loop.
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

void Animated::JoinFrames() {
    AnimationPass::Add(this);
}
void Animated::LeaveFrames() {
    AnimationPass::Remove(this);
}

bool Animated::Proceed(ClipTime& playing, float seconds) {
    const ClipInfo& clip = *playing.Clip;
    const bool loops = playing.Loops;
    double from = playing.Rounds, to = from;
    if (clip.Length > 0)
        to = std::max(0.0, from + seconds / clip.Length);
    else if (!loops)
        to = std::max(from, 1.0);
    playing.Rounds = to;
    if (to <= from) return false;
    bool isNew = std::exchange(playing.IsNew, false);
    bool ends = loops ? std::floor(to) > std::floor(from) : from < 1 && to >= 1;
    if (clip.Events.empty()) return ends;

    // A handler may play another clip, which replaces `playing`. So this keeps the present one.
    std::shared_ptr<const ClipInfo> held = playing.Clip;
    uint64_t id = playing.Id;
    // If a long frame contains several rounds of a loop, only the events of the last two are run: nobody wants to hear
    // ten steps at once.
    double first = loops ? std::max(std::floor(from), std::floor(to) - 1) : 0, last = loops ? std::floor(to) : 0;
    for (double round = first; round <= last; ++round) {
        for (const ClipEvent& event : held->Events) {
            const double at = round + (held->Length > 0 ? std::min(event.At / held->Length, 1.f) : 0);
            // The first moment of a clip belongs to its first step.
            const bool isAhead = at > from || (isNew && at == from);
            if (!isAhead || at > to) continue;
            Tell(event, id);
            if (!Plays(id)) return false;
        }
    }
    return ends;
}

void Animated::RunOperation(const SceneObject& object, const ClipEvent& event) {
    ActionArgument argument;
    if (event.With) {
        // If the text is a number, it is passed as both, since the operation may take either.
        argument = ActionArgument(*event.With);
        argument.Amount = ParseNumberOr<double>(*event.With, 0);
    }
    for (const Ref<Component>& component : object.Components()) {
        if (!component) continue;
        if (component->RunAction(event.Call, argument)) return;
        const FieldInfo* field = event.With ? ClassInfo::Of(*component).FindField(event.Call) : nullptr;
        if (field && field->Type->Parse && field->Type->Parse(field->In(*component), *event.With)) return;
    }
}
