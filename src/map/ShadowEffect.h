// The drop shadow and the outline of a sprite.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Material;
class SpriteRenderer;

class ShadowEffect : public Component {
public:
    void Show();
    void Hide();
    void ShowOutLine();
    void HideOutLine();
    void ForceUpdate() { bForce = true; } // they follow the sprite at the next step

    bool bShadow = true, bPC = false, bNPC = false, bItem = false; // any of the last three has an outline
    Vector3 Offset{-0.012f, 0.016f, -0.852f}, Offrot{-40.273f, 53.629f, -3.536f}, Offscale{1.38341f, 0.43f, 1};
    std::shared_ptr<::Material> Material, MaterialOutline;

protected:
    void Started() override;
    void LateStep() override;

private:
    Ref<SpriteRenderer> MakeCopy(const char* name, const std::shared_ptr<::Material>& material);
    void Follow(SpriteRenderer& copy);

    Ref<SpriteRenderer> sp_renderer, sr, sr2; // the sprite, its shadow, its outline
    bool bForce = false;
};
