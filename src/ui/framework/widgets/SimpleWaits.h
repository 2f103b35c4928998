// What waits for a while from the moment in which its object is shown.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Image;
class SpriteRenderer;

// Hides its object; the time stands still while the object is hidden or the component off.
class DelayOff : public Component {
public:
    float _DelayTime = 0;

protected:
    void Enabled() override { _PlayTime = 0; }
    void Step() override;

private:
    float _PlayTime = 0;
};

// Shows other objects.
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
    float fadeInSpeed = 0.2f, fadeInHold = 0; // alpha a second, and seconds before

    SimpleFadeIn() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine Fade();
};

// Lets a picture of the interface appear, and then other objects.
class SimpleImageFadeIn : public Component {
public:
    float fadeInSpeed = 0.1f, fadeInHold = 1;
    List<Ref<SceneObject>> childs;

    SimpleImageFadeIn() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine Fade();
};
