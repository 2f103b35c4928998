// What somebody leaves behind who moves faster than the eye.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class ModelSocket;
class SpriteRenderer;

// A copy of a body that fades within half a second.
class ModelAfterimage : public Component {
public:
    void SetAfterimage(const Ref<ModelSocket>& modelSocket);
    void Release();

    Ref<ModelSocket> _ModelSocket;

    ModelAfterimage() : Component(Steps::None) {}

private:
    void Begin(const Ref<ModelSocket>& modelSocket);
    Routine Fade();
};

// The same for a sprite. All share one colour.
class AfterImage : public Component, public PoolAlbe {
public:
    void StartAfterImage(const std::string& sprite, const Vector3& position, float fRamainTime);
    void StartAfterImage(const Ref<SpriteRenderer>& spriteRenderer, const Vector3& position, float fRamainTime);
    static void SetColor(const Color& color) { _Color32 = color; }

    Ref<Component> Instantiate() override;
    void Init() override;
    void OnOutPooled() override;
    void OnPooled() override;

    float _fRamainTime = 0.5f;

    AfterImage() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    Routine FadeOut();

    static Color _Color32;
    Ref<SpriteRenderer> _spriteRenderer;
    RunningRoutine _FadeOut;
};
