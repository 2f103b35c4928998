// How long frames take, and what held up those that took long. Nothing is measured before somebody asks for it, as
// scripts do. What may take long says so for as long as it lasts:
//
//     const FramePart part("step of", [&] { return ClassInfo::Of(component).Name; });
//
// Parts lie in each other, and each answers for what it did itself. Only what the main thread does is a part.
#pragma once

#include "engine/Standard.h"

class FrameTimes {
public:
    enum Measure {
        Passed, // on the clock
        Worked, // by the main thread: longer neither by what others do on the machine, nor by waiting for helpers
        Measures
    };
    using Seconds = std::array<double, Measures>;

    static void Watch(bool on = true); // the main thread, from now on
    static bool IsWatched() { return isWatched; }
    static double SinceBegan(); // how long this frame has lasted so far, in seconds; also when nobody watches
    // A loading screen may take its time, as long as it moves. Set by the game, which knows whether one is seen.
    static inline std::function<bool()> IsLoading;
    // Frames that take longer are told as they pass, in milliseconds; 0 for none.
    static inline double TellsOver = 0;

    // What is wrong when no frame may take longer, in milliseconds; empty when all held to it.
    static std::string Complaint(double most, Measure by);
    // How many frames there were, how many of them were late, and the longest.
    static std::string Summary();

    // Lasts as long as the frame.
    class Frame {
    public:
        Frame();
        ~Frame();
        Frame(const Frame&) = delete;
    };

private:
    friend class FramePart;
    static Seconds Now();
    static void End(const Seconds& took);
    static inline thread_local bool isWatched = false; // of the main thread only
};

class FramePart {
public:
    // What only scripts do is no part of what a player waits for.
    static constexpr const char OnlyScripts[] = "only for scripts";

    // `of` names what it is about, and is asked only when that took long.
    explicit FramePart(const char* what, std::function<std::string()> of = nullptr);
    ~FramePart();
    // Many short works in a row: what was done since the last call, or since the part began, was that for `of`.
    template <typename Of>
    void Lap(Of of) {
        if (isMeasured && EndLap()) NoteLap(of());
    }
    FramePart(const FramePart&) = delete;
    FramePart& operator=(const FramePart&) = delete;

private:
    const char* what;
    std::function<std::string()> of;
    bool isMeasured;
    FramePart* around = nullptr;
    FrameTimes::Seconds began{}, within{}; // when; and how long the parts took that lie in it
    double keptWhenBegan = 0;              // as KeptWaiting told it, for scripts

    bool EndLap(); // true when it was long
    void NoteLap(std::string of);
    double lap = 0, inShortLaps = 0; // seconds: the last one, and all that weren't worth a name
};
