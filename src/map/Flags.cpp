/*
 * Chooses the shader of a flag's cloth by the side that the camera sees, and paints a mark of two
 * tinted pictures on a flag. FlagCullSetter finds its camera when it is enabled, compares
 * directions in each step and touches the material only when the side changes. FlagMarkShaderTest
 * works on demand and writes to a Figure, to the cloth or to both. Both reach the cloth through
 * ClothOf, which gives null if the renderer has no second material.
 */
#include "art/field/Figure.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/world/Camera.h"
#include "engine/world/Material.h"
#include "engine/world/Renderer.h"
#include "game/GameMain.h"
#include "map/FlagCullSetter.h"
#include "map/FlagMarkShaderTest.h"
#include "ui/framework/SimpleAlarmManager.h"

COMPONENT(FlagCullSetter, Component, FIELDS(frontShader, backShader, bothShader, renderer), ACTIONS())
COMPONENT(FlagMarkShaderTest, Component, FIELDS(mat_Flag), ACTIONS())

static std::shared_ptr<Material> ClothOf(const Ref<Renderer>& flag) {
    constexpr int Cloth = 1;
    return flag && flag->Materials().Has(Cloth) ? flag->Materials()[Cloth] : nullptr;
}

void FlagCullSetter::Enabled() {
    // A camera among the parents goes before the main one. The choice stays until the component is
    // enabled again.
    targetCam = Object().GetComponentInParent<Camera>();
    if (!targetCam) targetCam = Camera::Main();
}
void FlagCullSetter::Step() {
    if (!targetCam) return;
    // The cosine of the angle between the two directions: 1 if the camera looks along the flag's
    // Right, -1 if against it, 0 if it sees the edge.
    const float along = Vector3::Dot(targetCam->Object().Forward(), Object().Right());
    constexpr float EdgeOn = 0.17364822f; // the sine of 10 degrees
    using enum FlagCullSetter_State;
    // At 5 degrees from the edge, along is about 0.09 and gives Both; at 30 degrees it is 0.5 and
    // gives Front, or Back if it is -0.5.
    const FlagCullSetter_State now = std::abs(along) < EdgeOn ? Both : along > 0 ? Front : Back;
    if (now == state) return;
    state = now;
    if (std::shared_ptr<Material> cloth = ClothOf(renderer))
        cloth->Shader = now == Both ? bothShader : now == Front ? frontShader : backShader;
}

void FlagMarkShaderTest::ChangeMark(const Ref<Image>& texture_In, const Ref<Image>& texture_Out, const Color& inColor,
                                    const Color& outColor) {
    const Ref<Figure> figure = GetComponent<Figure>();
    // A Figure alone or a renderer alone will do, but without both pictures the flag stays
    // untouched.
    if ((!mat_Flag && !figure) || !texture_In || !texture_Out) {
        SimpleAlarmManager::Toast(GameMain::GetAutoTranslate("FlagMarkShaderTest.ChangeMark.177.60",
                                                             "문파 문장 불러오기 오류가 발생했습니다."));
        return;
    }
    if (figure) {
        figure->Banner.Inner = texture_In->SpriteName();
        figure->Banner.Outer = texture_Out->SpriteName();
        figure->Banner.InnerTint = inColor;
        figure->Banner.OuterTint = outColor;
    }
    const std::shared_ptr<Material> cloth = ClothOf(mat_Flag);
    if (!cloth) return;
    const std::pair<const char*, const Ref<Image>&> marks[] = {{"_IN_MainTex", texture_In},
                                                               {"_OUT_MainTex", texture_Out}};
    for (const auto& [property, image] : marks) {
        // Each picture is checked by itself, so one without a sprite doesn't keep the other from
        // the cloth.
        if (image->HasSprite())
            cloth->SetTexture(property, image->SpriteName());
        else
            Log::Error("Sprite is null.");
    }
    cloth->SetColor("_IN_Color", inColor);
    cloth->SetColor("_Out_Color", outColor);
}
