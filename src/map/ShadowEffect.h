// The shadow and the outline of a picture in the field: copies of it in one colour, which lie behind it.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class SpriteRenderer;

class ShadowEffect : public Component {
public:
    void Show(); // the shadow, which is shown at first
    void Hide();
    void ShowOutLine();
    void HideOutLine();

    bool bShadow = true;
    bool bPC = false, bNPC = false, bItem = false; // any of these: it has an outline
    // Where the shadow lies, and how much larger than the picture it is.
    Vector3 Offset{-0.012f, 0.016f, -0.852f}, Offscale{1.38341f, 0.43f, 1};
    Color ShadowColor{0, 0, 0, 0.35f}, OutlineColor{4, 3.4f, 1.4f, 1}; // are multiplied with the picture's colours

protected:
    void Started() override;
    void LateStep() override;

private:
    Ref<SpriteRenderer> MakeCopy(const char* name, const Vector3& scale);
    void Follow(const Ref<SpriteRenderer>& copy, const Color& color) const;

    Ref<SpriteRenderer> sp_renderer, _shadow, _outLine; // the picture, and its copies
    bool isOutlined = false; // ShowOutLine was called last, maybe before there was an outline
};
