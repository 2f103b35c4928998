#include "engine/Clock.h"

#include <atomic>
#include <chrono>
#include <ctime>

namespace {
using Steady = std::chrono::steady_clock;

const Steady::time_point started = Steady::now();
bool manual = false;
std::atomic<double> manualReal = 0; // atomic, since other threads call Tick
double manualUtc = 0;
int manualOffset = 0;

double gameTime = 0, frameTime = 0, unscaledFrameTime = 0;
int frameNumber = 0;
bool inFixedStep = false;
} // namespace

float Clock::TimeScale = 1;

float Clock::GameTime() {
    return static_cast<float>(gameTime);
}
double Clock::ExactGameTime() {
    return gameTime;
}
float Clock::FrameTime() {
    return inFixedStep ? FixedStep : static_cast<float>(frameTime);
}
float Clock::UnscaledFrameTime() {
    return static_cast<float>(unscaledFrameTime);
}
int Clock::FrameNumber() {
    return frameNumber;
}
float Clock::RealTime() {
    return static_cast<float>(ExactRealTime());
}
double Clock::ExactRealTime() {
    return manual ? manualReal.load() : std::chrono::duration<double>(Steady::now() - started).count();
}
int Clock::Tick() {
    int64_t milliseconds =
        manual ? static_cast<int64_t>(manualReal * 1000)
               : std::chrono::duration_cast<std::chrono::milliseconds>(Steady::now().time_since_epoch()).count();
    return static_cast<int>(static_cast<uint32_t>(milliseconds));
}
double Clock::UtcSeconds() {
    return manual ? manualUtc
                  : std::chrono::duration<double>(std::chrono::system_clock::now().time_since_epoch()).count();
}
int Clock::LocalOffsetSeconds() {
    if (manual) return manualOffset;
    std::time_t now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    return static_cast<int>(local.tm_gmtoff);
}

void Clock::UseManual(double utcSeconds, int localOffsetSeconds) {
    manual = true;
    manualReal = 0;
    manualUtc = utcSeconds;
    manualOffset = localOffsetSeconds;
}
void Clock::Advance(double seconds) {
    manualReal += seconds;
    manualUtc += seconds;
}
void Clock::SetUtcSeconds(double seconds) {
    manualUtc = seconds;
}

void Clock::Reset() {
    gameTime = frameTime = unscaledFrameTime = 0;
    frameNumber = 0;
    inFixedStep = false;
    TimeScale = 1;
}
void Clock::BeginFrame(double seconds) {
    if (manual) Advance(seconds);
    unscaledFrameTime = seconds;
    frameTime = seconds * TimeScale;
    gameTime += frameTime;
    ++frameNumber;
}
void Clock::InFixedStep(bool on) {
    inFixedStep = on;
}
