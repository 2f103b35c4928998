#include "ui/draws/ListItem_Gacha.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/Drawn.h"
#include "ui/draws/RedrawPiece.h"
#include "ui/draws/UICon_Confirm_Gacha.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_Gacha, Component,
          FIELDS(Text_GachaItem_Name, Image_GradeBg, Image_Gacha, Image_Back, Btn_Open, GradeEffects),
          ACTIONS(OnBoxClick))

static constexpr float Turned = 2.5f; // seconds of holding

void ListItem_Gacha::Clear() {
    bIsUsable = bIsOpen = bClcikDown = false;
    iGrade = 0;
    for (const Ref<SceneObject>& effect : GradeEffects) ShowPart(effect, false);
    ShowPart(Image_Back, true);
    Object().SetActive(false);
}
// A result that its table lacks shows an empty card.
void ListItem_Gacha::Show(GachaType type, int index) {
    Clear();
    Object().SetActive(true);
    bIsUsable = true;
    const Drawn drawn = Drawn::Of(type, index).value_or(Drawn{});
    iGrade = drawn.Grade;
    icon = drawn.Icon;
    Text_GachaItem_Name->SetText(drawn.Name);
    Text_GachaItem_Name->SetColor(TextData_ItemInfo::GetItemColor(iGrade));
    Image_Gacha->SetSprite(UIManager::instance->GetSprite(icon, AtlasType::BundleIconAtlas));
    Image_GradeBg->SetSprite(UIManager::instance->GetSprite(TextData_ItemInfo::GetBackGround_SpriteString_Rank(iGrade),
                                                            AtlasType::BundleUIAtlas));
    SetRoulette(type);
}

// Everything good of its kind.
void ListItem_Gacha::SetRoulette(GachaType type) {
    static const std::map<GachaType, ConfirmType> growth{{GachaType::ZODIAC, ConfirmType::ZodiacStone},
                                                         {GachaType::SUHO, ConfirmType::Sinsu},
                                                         {GachaType::MAPAE, ConfirmType::Mapae},
                                                         {GachaType::TRANSFORM, ConfirmType::Transform}};
    List<int> all;
    if (const auto kind = growth.find(type); kind != growth.end()) all = RedrawPiece::All(kind->second);
    if (type == GachaType::ITEM) all = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Keys();
    if (type == GachaType::GEM) all = TextDataHolder::GetTextData_GemInfo().m_dict_Gem.Keys();
    if (type == GachaType::Emblem) all = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblem.Keys();
    list_RouletteSprite.Clear();
    for (int index : all)
        if (const auto drawn = Drawn::Of(type, index); drawn && drawn->Grade >= Good)
            list_RouletteSprite.Add(drawn->Icon);
}

void ListItem_Gacha::Button_RayCaster_Enable(bool on) {
    Btn_Open->SetInteractable(on);
}
void ListItem_Gacha::OnBoxClick(int iOpenType) {
    if (!bIsOpen && (iGrade < Good || iOpenType == 1)) Reveal();
}
void ListItem_Gacha::Reveal() {
    bIsOpen = true;
    Image_Gacha->SetSprite(UIManager::instance->GetSprite(icon, AtlasType::BundleIconAtlas));
    ShowPart(Image_Back, false);
    if (GradeEffects.Has(iGrade - 2)) ShowPart(GradeEffects[iGrade - 2], true);
    if (const auto window = Object().GetComponentInParent<UICon_Confirm_Gacha>()) window->BoxOpenCount();
}

// --- Holding a good one

void ListItem_Gacha::Step() {
    const bool isHeld = bIsUsable && !bIsOpen && iGrade >= Good && Btn_Open->IsPressed();
    if (!isHeld) return HoldEnds();
    if (!std::exchange(bClcikDown, true)) {
        fRouleCurTime = 0;
        ShowPart(Image_Back, false);
    }
    fRouleCurTime += Clock::FrameTime();
    if (!list_RouletteSprite.Empty())
        Image_Gacha->SetSprite(UIManager::instance->GetSprite(
            list_RouletteSprite[iNextIndex++ % list_RouletteSprite.Count()], AtlasType::BundleIconAtlas));
}
void ListItem_Gacha::HoldEnds() {
    if (!std::exchange(bClcikDown, false)) return;
    if (fRouleCurTime >= Turned)
        Reveal();
    else if (!bIsOpen)
        ShowPart(Image_Back, true);
}
