// Connects a screen to the frames of the client. Before each frame it passes on what the player does, and after the
// frame it draws the interface. Without a window it draws the same picture into memory. Without a stage nothing is
// drawn, but everything else works.
#pragma once

#include "engine/Handlers.h"
#include "engine/Ref.h"
#include "engine/draw/Screen.h"
#include "engine/world/PictureBehind.h"

class Camera;

class Stage {
public:
    explicit Stage(const Screen::Options& options);
    ~Stage();
    Stage(const Stage&) = delete;
    Stage& operator=(const Stage&) = delete;

    Screen TheScreen;
    // Draws what is behind the interface, in pixels from the upper left corner. If there is a handler, it is called in
    // each frame. Otherwise a frame is only drawn when the interface has changed.
    Handlers<Painter&> OnDrawWorld;
    // With n, only each n-th frame is drawn, for scripts that nobody watches. With 0, only Draw does so.
    int DrawnEvery = 1;
    // How many seconds a frame may last while it waits for what it shows for the first time: see Painter. Without
    // patience, each frame is complete. A frame with patience that would be late shows the world of the last frame.
    std::optional<double> Patience;
    // How many frames there should be in a second. It tells when one is late.
    std::function<int()> Rate = [] { return 60; };
    // Draws the complete picture now, even if nothing has changed.
    void Draw();
    // Prepares the next thing that effects need, such as the memory for a second picture, while the player has to wait
    // anyway.
    void PrepareEffects();

private:
    void TakeInput();
    void FollowSize();
    void ShowFrame(); // draws a frame if it is time for one and there is anything new to see
    void DrawFrame();
    void FollowCaret();
    // Draw the world, with the interface or alone. `hasLens`: a lens over the whole screen will distort the picture.
    void DrawAll(Painter& painter, bool hasLens);
    void DrawWorld(Painter& painter, bool hasLens);
    double LatestEnd() const; // seconds into a frame at which it has to be drawn, so that it isn't late

    // From where the world is seen.
    struct Sight {
        Ref<Camera> By;
        Vector3 From{};
        static Sight Now();
        bool IsFarFrom(const Sight& other) const;
    };

    PictureBehind behind;
    uint64_t drawn = 0;
    double usualTime = 0;      // average seconds for drawing a frame
    bool repeatsWorld = false; // whether the last frame showed the world of the one before
    Sight sight;               // in the last frame
    int waiting = 0;           // number of frames until the next one is drawn
    std::optional<Rect> caret; // where the player types, if he does
    int inputToken = 0, drawToken = 0;
};

// Draw the canvases in the world, such as the names over heads, and all others. The painter must have the size of the
// screen.
void DrawCanvasesInWorld(Painter& painter);
void DrawInterface(Painter& painter);
