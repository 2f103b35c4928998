/*
 * Puts a mark made of two pictures, each with its own tint, on a flag that is drawn as a Figure,
 * as a mesh with a cloth material, or as both. ChangeMark checks its input first and then serves
 * each form that it finds; Clear empties the picture names in the Figure.
 */
#include "map/FlagMarkShaderTest.h"

#include "art/field/Figure.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/world/Material.h"
#include "engine/world/Renderer.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"

COMPONENT(FlagMarkShaderTest, Component, FIELDS(mat_Flag), ACTIONS())

static std::shared_ptr<Material> ClothOf(const Ref<Renderer>& flag) {
    // Counted from 0, so this is the second material. A renderer with only one gives null.
    constexpr int Cloth = 1;
    return flag && flag->Materials().Has(Cloth) ? flag->Materials()[Cloth] : nullptr;
}

void FlagMarkShaderTest::ChangeMark(const Ref<Image>& texture_In, const Ref<Image>& texture_Out, const Color& inColor,
                                    const Color& outColor) {
    const Ref<Figure> figure = GetComponent<Figure>();
    // One form of the flag is enough, but both pictures are required, and nothing has been changed
    // yet when this gives up.
    if ((!mat_Flag && !figure) || !texture_In || !texture_Out) {
        GameScreen::Toast(GameMain::GetAutoTranslate("FlagMarkShaderTest.ChangeMark.177.60"));
        return;
    }
    if (figure) {
        figure->Banner.Inner = texture_In->SpriteName();
        figure->Banner.Outer = texture_Out->SpriteName();
        figure->Banner.InnerTint = inColor;
        figure->Banner.OuterTint = outColor;
    }
    const std::shared_ptr<Material> cloth = ClothOf(mat_Flag);
    // A flag that is only a Figure is finished here.
    if (!cloth) return;
    const std::pair<const char*, const Ref<Image>&> marks[] = {{"_IN_MainTex", texture_In},
                                                               {"_OUT_MainTex", texture_Out}};
    for (const auto& [property, image] : marks) {
        // A picture without a sprite leaves its texture on the cloth as it was; the other picture
        // and both tints are still applied.
        if (image->HasSprite())
            cloth->SetTexture(property, image->SpriteName());
        else
            Log::Error("Sprite is null.");
    }
    cloth->SetColor("_IN_Color", inColor);
    cloth->SetColor("_Out_Color", outColor);
}
void FlagMarkShaderTest::Clear() {
    const Ref<Figure> figure = GetComponent<Figure>();
    if (figure) figure->Banner.Inner = figure->Banner.Outer = "";
}
