/*
 * Shows progress towards one or two synthesis gifts and lets the player claim a gift whose goal is
 * reached. Setting stores each gift's share of its goal, writes the counts, and then redraws
 * colours and pictures. The colours and the claim button both read that stored share, so no gift
 * can be claimed before Setting has run. PartsOf and Gifts tie a gift to its widgets and to the
 * panel's kind, so that the other methods can loop over gifts.
 */
#include "ui/growth/synthesis/Control_SynthesisBouns.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "protocol/Growth.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/growth/synthesis/SynthesisCounts.h"

COMPONENT(Control_SynthesisBouns, Component,
          FIELDS(rewardType, Text_Grade4_CurSynthesisCnt, Text_Grade5_CurSynthesisCnt, Image_Grade_4, Image_Grade_5,
                 Image_Grade4_BG, Image_Grade5_BG, Image_Receive, Image_Item, Image_Item2, Text_Item, Color_NoSynthesis,
                 Color_Synthesis, Go_ExpainCon, ListItemGrade_Low, ListItemGrade_High),
          ACTIONS(OnClickExpain, OnClickRequest_Reward))
// Some of these panels have only one gift.
OPTIONAL(Control_SynthesisBouns, Text_Grade5_CurSynthesisCnt, Image_Grade_5, Image_Grade5_BG, Go_ExpainCon, Image_Item,
         Image_Item2, Text_Item, ListItemGrade_Low, ListItemGrade_High)

Control_SynthesisBouns::GiftParts Control_SynthesisBouns::PartsOf(Gift gift) const {
    if (gift == Small) return {Text_Grade4_CurSynthesisCnt, Image_Grade_4, Image_Grade4_BG, Image_Item};
    return {Text_Grade5_CurSynthesisCnt, Image_Grade_5, Image_Grade5_BG, Image_Item2};
}
std::span<const Control_SynthesisBouns::Gift> Control_SynthesisBouns::Gifts() const {
    static constexpr Gift all[]{Small, Big};
    // A Gyeongmaek panel gets a span that holds Small alone; other kinds get both gifts. The array
    // is static, so the span stays valid after the return.
    return std::span(all).first(rewardType == RewardType::Gyeongmaek ? 1 : 2);
}

// On a panel with one gift, big is ignored. The shares must be stored before Set_Color runs,
// because it reads them through IsReady.
void Control_SynthesisBouns::Setting(Progress small, Progress big) {
    for (const Gift gift : Gifts()) {
        const auto [count, needed] = gift == Small ? small : big;
        Reached(gift) = PartOfAll(count, needed);
        const GiftParts parts = PartsOf(gift);
        // The text is capped at the goal, so 130 of 100 is written with a count of 100. The bar
        // gets the uncapped count.
        WriteText(parts.Count, GoalCountText(std::min(count, needed), needed, OutOf::Tight));
        if (parts.Bar) ShowGoalBar(parts.Bar, count, needed, 1);
    }
    Set_Color();
    ShowGifts();
}
void Control_SynthesisBouns::ShowGift(Gift gift, const std::shared_ptr<Sprite>& picture, const std::string& name) {
    if (const Ref<Image> image = PartsOf(gift).Picture) image->SetSprite(picture);
    if (Text_Item.Has(PlaceOf(gift))) Text_Item[PlaceOf(gift)]->SetText(name);
}
// Pictures are set for two kinds only: Suho_Confirmed takes them from the item table, ZodiacStone
// from a stone of the gift's grade. On other panels the widgets keep what they already show.
void Control_SynthesisBouns::ShowGifts() {
    if (rewardType == RewardType::Suho_Confirmed) return ShowItems();
    // Zodiac stones and eight stones both count, and the gift is a zodiac stone of a random animal.
    if (rewardType != RewardType::ZodiacStone || !Image_Item || !Image_Item2) return;
    for (const Gift gift : {Small, Big}) {
        const int grade = CP_SYNTHESIS_FULLSTACK_REQUSET::GradeOfGift(gift);
        const auto stones = TextDataHolder::GetTextData_ZodiacStoneInfo().GetZodiacIndexWithRank_NoneCollect(grade);
        // stones[0] needs at least one stone of this grade; without one the gift keeps its earlier
        // look.
        if (stones.Empty()) continue;
        ShowGift(gift, UIManager::instance->GetSprite(stones[0]->strIconName, AtlasType::BundleUIAtlas),
                 GameNames::GetGradeName(grade) + " " + Words("UI.Redraw.Name.ZodiacStone"));
    }
}
// The define table says which item the gift is.
static int GiftItem(Control_SynthesisBouns::Gift gift) {
    return static_cast<int>(TextDataHolder::GetTextData_Define().Number(
        gift == Control_SynthesisBouns::Small ? "SuhoFullStack_ItemIndex_Low" : "SuhoFullStack_ItemIndex_High", -1));
}
void Control_SynthesisBouns::ShowItems() {
    const auto show = [this](Gift gift) {
        const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(GiftItem(gift));
        ShowGift(gift, UIManager::instance->GetSprite(item ? item->strItem_Sprite : "", AtlasType::BundleIconAtlas),
                 item ? item->GetName(false) : "");
        return item != nullptr;
    };
    // Both results are stored before they are compared, so that both gifts are drawn whatever the
    // first call returns.
    const bool hasSmall = show(Small), hasBig = show(Big);
    // If both items are found, or neither, the layout stays as it is. With exactly one, the other
    // gift's part is hidden.
    if (hasSmall != hasBig) GradeUISet(hasSmall ? Small : Big);
}
void Control_SynthesisBouns::GradeUISet(Gift only) {
    ShowPart(ListItemGrade_Low, only == Small);
    ShowPart(ListItemGrade_High, only == Big);
}
void Control_SynthesisBouns::Set_Color() {
    for (const Gift gift : Gifts()) {
        const Ref<Image> ground = PartsOf(gift).Ground;
        if (ground) ground->SetColor(IsReady(gift) ? Color_Synthesis : Color_NoSynthesis);
        // A pale button can still be pressed, and then says why.
        if (Image_Receive.Has(PlaceOf(gift))) SetLit(Image_Receive[PlaceOf(gift)], IsReady(gift));
    }
}
void Control_SynthesisBouns::Disabled() {
    ShowPart(Go_ExpainCon, false);
}
void Control_SynthesisBouns::OnClickExpain() {
    ShowPart(Go_ExpainCon, !IsShown(Go_ExpainCon));
}
// The pale button still reacts, so the goal is checked here before anything is sent.
void Control_SynthesisBouns::OnClickRequest_Reward(Gift gift) {
    if (!IsReady(gift)) return ToastWords("UI.SYNTHESISBONUS_ERROR");
    Game().networkMain->Request_Synthesis_FullStack_Reward(ToInt(rewardType), gift);
}
