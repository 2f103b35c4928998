// Afterimages: fading copies of what moves very fast. GameMain::ModelAfterimagePoolManager has templates of both.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class ModelSocket;
class SpriteRenderer;

// A copy of a model that fades within half a second.
class ModelAfterimage : public Component {
public:
    void SetAfterimage(const Ref<ModelSocket>& modelSocket);
    void SetToolAfterimage(const Ref<ModelSocket>& modelSocket); // of a model that a tool has made
    void Release();

    Ref<ModelSocket> _ModelSocket;

    ModelAfterimage() : Component(Steps::None) {}

private:
    void Begin(const Ref<ModelSocket>& modelSocket);
    Routine Fade();
};

// A copy of a picture in the field.
class AfterImage : public Component {
public:
    void StartAfterImage(const std::string& sprite, const Vector3& position, float fRamainTime);
    void StartAfterImage(const Ref<SpriteRenderer>& spriteRenderer, const Vector3& position, float fRamainTime);
    static void SetColor(const Color& color) { _Color32 = color; } // of all of them, also of those that fade now

    float _fRamainTime = 0.5f; // seconds; StartAfterImage changes it if it gets more than 0

    AfterImage() : Component(Steps::None) {}

protected:
    void Attached() override;

private:
    Routine FadeOut();
    static Color _Color32;
    RunningRoutine _FadeOut;
};
