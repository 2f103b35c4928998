/*
 * Steps each routine when its time has come and drops it once it has ended. StartCoroutine takes
 * the first step itself, and Update the later ones, both through Process. Stopping only marks a
 * routine that is in the middle of a step, since its frame can't be destroyed while it runs;
 * Process then ends it. Ended records stay in the list until the next Update.
 */
#include "ui/framework/ZeroCoroutineManager.h"

#include "engine/Clock.h"
#include "engine/Guard.h"

float ZeroCoroutineManager::WaitForSeconds(float seconds) {
    return Clock::GameTime() + seconds;
}

void ZeroCoroutineManager::Process(ZeroCoroutine& record) {
    record.isStepping = true;
    bool went = Guarded("timed routine", [&] { record.Coroutine.Step(); });
    // Assigning an empty routine swaps the old handle into the temporary, whose destructor frees
    // the frame.
    record.isStepping = false;
    // One that stopped itself is only ended after its step.
    if (!went || record.isStopped || record.Coroutine.HasEnded()) record.Coroutine = TimedRoutine();
}

uint64_t ZeroCoroutineManager::StartCoroutine(TimedRoutine routine) {
    static uint64_t lastUnique = 0;
    uint64_t unique = ++lastUnique;
    running.push_back(std::make_unique<ZeroCoroutine>(ZeroCoroutine{unique, std::move(routine)}));
    ZeroCoroutine& record = *running.back();
    Process(record);
    return unique;
}

void ZeroCoroutineManager::StopThisCoroutine(uint64_t Unique) {
    for (const auto& record : running) {
        if (record->Unique != Unique) continue;
        record->isStopped = true;
        if (!record->isStepping) record->Coroutine = TimedRoutine();
        return;
    }
}

void ZeroCoroutineManager::AllStopCoroutine() {
    for (const auto& record : running) {
        record->isStopped = true;
        if (!record->isStepping) record->Coroutine = TimedRoutine();
    }
}

void ZeroCoroutineManager::Update() {
    // A step may call Update again; the inner call would erase records while the outer loop still
    // counts through them.
    if (isUpdating) return;
    isUpdating = true;
    float now = Clock::GameTime();
    // Goes by index because a step may start routines, which lengthens the list and would
    // invalidate iterators. Those are reached in this same pass.
    for (size_t i = 0; i < running.size(); ++i) {
        ZeroCoroutine& record = *running[i];
        if (!record.Coroutine.HasEnded() && !record.isStepping && now >= record.Coroutine.Next()) Process(record);
    }
    // A record in the middle of its step is kept, as Process still writes to it afterwards.
    std::erase_if(running, [](const auto& record) { return record->Coroutine.HasEnded() && !record->isStepping; });
    isUpdating = false;
}

int ZeroCoroutineManager::CountRunning() const {
    return static_cast<int>(std::count_if(running.begin(), running.end(),
                                          [](const auto& record) { return !record->Coroutine.HasEnded(); }));
}
