// Where the client is seen and operated: joins a screen to the frame. It hands on what the player does before each
// frame and draws the interface after it. Without a window the same picture is drawn into memory; without a stage
// nothing is drawn, and everything else works all the same.
#pragma once

#include "engine/Handlers.h"
#include "engine/draw/Screen.h"
#include "engine/world/ScreenEffects.h"

class Stage {
public:
    explicit Stage(const Screen::Options& options);
    ~Stage();
    Stage(const Stage&) = delete;
    Stage& operator=(const Stage&) = delete;

    Screen TheScreen;
    // What lies behind the interface, in pixels from the upper left corner. With a handler it is asked in every frame;
    // the interface alone only when something of it has changed.
    Handlers<Painter&> OnDrawWorld;
    // Draws one of so many frames only, where nobody looks at them as they go by; 0 for none but those asked for.
    int DrawnEvery = 1;
    // How long a frame may last while it waits for what it shows for the first time; see Painter. Without, all is
    // there.
    std::optional<double> Patience;
    // Draws the picture as it is now, changed or not, and whole.
    void Draw();
    // Gets some of what effects need all at once, such as a second picture, while somebody waits anyway. False when all
    // is there.
    bool PrepareEffects();

private:
    void TakeInput();
    void ShowFrame();
    void DrawFrame();
    void FollowCaret();
    void DrawAll(Painter& painter);

    PictureBehind behind;
    uint64_t drawn = 0;
    int waiting = 0; // frames, until one is drawn
    bool isTyping = false;
    Rect typingAt;
    int inputToken = 0, drawToken = 0;
};

// Draws all canvases into a painter whose size is that of the screen.
void DrawInterface(Painter& painter);
