// What begins when its object is shown, and takes a while. Each time it is shown this starts anew.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

// Hides other objects, and shows them fWait seconds later.
class SimpleWait : public Component {
public:
    float fWait = 0;
    List<Ref<SceneObject>> childs;

    SimpleWait() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine Wait();
};

// Lets a picture in the world fade away.
class SimpleFadeIn : public Component {
public:
    float fadeInHold = 0;     // seconds before it begins to fade
    float fadeInSpeed = 0.2f; // how much of it fades in a second

    SimpleFadeIn() : Component(Steps::None) {}

protected:
    void Enabled() override { Start(Fade()); }

private:
    Routine Fade();
};

// Lets a picture of the interface appear, and then other objects.
class SimpleImageFadeIn : public Component {
public:
    float fadeInHold = 1;     // seconds before the picture begins to appear; until then it looks as before
    float fadeInSpeed = 0.1f; // how much of it appears in a second
    List<Ref<SceneObject>> childs;

    SimpleImageFadeIn() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine Fade();
};
