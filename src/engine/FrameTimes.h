// Measures how long frames take, and what held up the long ones. Nothing is measured until Watch is called, as scripts
// do. Code that may take long creates a FramePart, which measures until it is destroyed:
//
//     const FramePart part("step of", [&] { return ClassInfo::Of(component).Name; });
//
// A part can contain others, whose time isn't counted for it. Only work of the main thread is measured.
#pragma once

#include "engine/Standard.h"

class FrameTimes {
public:
    enum Measure {
        Passed, // time on the clock
        Worked, // processor time of the main thread, which isn't longer when other programs or threads hold it up
        Measures
    };
    struct Seconds { // by each measure
        std::array<double, Measures> By{};
        double& operator[](Measure measure) { return By[measure]; }
        double operator[](Measure measure) const { return By[measure]; }
        Seconds operator+(const Seconds& other) const {
            return {{By[Passed] + other[Passed], By[Worked] + other[Worked]}};
        }
        Seconds operator-(const Seconds& other) const {
            return {{By[Passed] - other[Passed], By[Worked] - other[Worked]}};
        }
    };

    static void Watch(bool on = true); // begins or stops to measure the frames of the main thread, which must call it
    static bool IsWatched() { return isWatched; }
    static double SinceBegan(); // seconds since this frame began, also when nothing is measured
    // For work over several frames: how many seconds of it are left in this frame if that shall last `length` in all.
    static double Left(double length);
    // Set by the game. True while a loading screen is seen, whose frames may take longer.
    static inline std::function<bool()> IsLoading;
    // Frames that take longer than these seconds are printed at once; 0 prints none.
    static inline double TellsOver = 0;

    // Checks that no frame so far took longer than `most` seconds. Returns an empty text, or what was wrong.
    static std::string Complaint(double most, Measure by);
    // A text with the number of frames, how many of them were late, and the longest one.
    static std::string Summary();

    // Something that wasn't ready when it should have been seen is shown now, so many seconds later.
    static void NoteWait(const char* what, double seconds);

    // Measures one frame, from its construction to its destruction.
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
    static inline thread_local bool isWatched = false; // only true in the main thread
};

class FramePart {
public:
    // The name of parts that only scripts need. Their time doesn't count, as players don't wait for them.
    static constexpr const char OnlyScripts[] = "only for scripts";

    // `of` returns the name of what the part works on. It is only called when the part took long.
    explicit FramePart(const char* what, std::function<std::string()> of = nullptr);
    ~FramePart();
    // For many short pieces of work in a row: called after each piece, with a function that returns the piece's name.
    template <typename Of>
    void Lap(Of of) {
        if (!isMeasured) return;
        if (const std::optional<double> took = EndLap()) NoteLap(of(), *took);
    }
    FramePart(const FramePart&) = delete;
    FramePart& operator=(const FramePart&) = delete;

private:
    bool IsForScripts() const { return what == OnlyScripts; }

    const char* what;
    std::function<std::string()> of;
    bool isMeasured;
    FramePart* around = nullptr;
    FrameTimes::Seconds began, within; // when the part began, and how long the parts inside it took
    double keptWhenBegan = 0;          // result of KeptWaiting at that time, only set if IsForScripts

    std::optional<double> EndLap(); // the seconds that the lap took, or nothing if it was short
    void NoteLap(std::string of, double seconds);
    double ownAtLastLap = 0;        // the part's own seconds when the last lap ended
    FrameTimes::Seconds inLongLaps; // these count as parts inside this one
};

// How many seconds a frame has, and how long it waits for what it shows for the first time. What isn't drawn by then
// fades in during one of the next frames: see draw/Painter.h.
struct FrameBudget {
    static constexpr double Length = 0.0167;  // a frame that takes longer is late
    static constexpr double Patience = 0.006; // until then it waits; the rest of a frame takes some milliseconds more
    // How much longer than its patience a frame may take:
    static constexpr double ForPixels = 0.006;   // until all its pixels are drawn
    static constexpr double ForFigures = 0.001;  // since a figure without a picture can't be seen at all
    static constexpr double ForFewTexts = 0.002; // until it leaves even a few new texts to the next frames
    // How long it waits for small things and pictures even if its patience has ended, as they are soon drawn.
    struct AtLeast {
        double Usually, WhenLate;
    };
    static constexpr AtLeast ForThings{0.0025, 0.0004}, ForPictures{0.001, 0};
    static constexpr size_t FewTexts = 10; // so many new ones are drawn even in a frame that is late anyway

    // What a frame with that patience decides by the time that it has taken so far:
    // How many seconds it waits for things or pictures. It needs `toDraw` seconds for its pixels afterwards.
    static double TimeToWait(const AtLeast& atLeast, double patience, double toDraw);
    // Whether it draws one more new text, after so many others.
    static bool HasTimeForText(size_t drawn, double patience);
};
