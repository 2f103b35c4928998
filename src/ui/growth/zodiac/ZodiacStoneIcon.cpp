/*
 * Draws stones and slots as icons and rows, and hands presses on to the zodiac window. An icon
 * keeps its stone (iIndex, iGrade) apart from its slot (infoSlotIndex), so that one icon can show
 * a stone lying in a slot. The marks of both go through ShowFrames, which sets all three lists of
 * marks together, so none is left over from an earlier use. Presses on icons and on places for
 * joining do nothing while there is no window.
 */
#include "ui/growth/zodiac/ZodiacStoneIcon.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "protocol/Growth.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacStones.h"
#include "ui/growth/zodiac/ZodiacSynthesisCon.h"
#include "ui/items/GradeGlow.h"

COMPONENT(ZodiacStoneIcon, Component,
          FIELDS(Image_ZodiacStone, Image_GradeBack, TextEnchantStep, Image_GradeBg, Image_SlotGradeBg_Back,
                 Image_SlotGradeBg_Front),
          ACTIONS(ClickIcon, ClickSlotIcon))
COMPONENT(ListItem_ZodiacStone, ListItem,
          FIELDS(Icon, Filter, Img_None, _obj_Badge_Parent_ListItem_ZodiacStone, Text_StoneCount),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_ZodiacSlotInfoAll, ListItem, FIELDS(_TitleText, _EnchantText), ACTIONS())
COMPONENT(ListItem_ZodiacSynthesis, Component, FIELDS(ZodiacIcon), ACTIONS(ClickSynthesisIcon))
COMPONENT(ZodiacResult, Component, FIELDS(ResultObj, ResultIcons, Text_ResultItems), ACTIONS())

static void ShowOnly(const List<Ref<SceneObject>>& marks, int shown) {
    // A number outside the list hides every mark. Callers pass the grade less 1, so grade 0
    // becomes -1 and shows none.
    for (int i = 0; i < marks.Count(); ++i) ShowPart(marks[i], i == shown);
}

// Leaves infoSlotIndex alone. An icon that stands for a slot therefore needs that index before
// this call, or the frame of the slot's rank will be missing.
void ZodiacStoneIcon::SetIcon(const _TextData_ZodiacStoneInfo& data) {
    ShowPart(TextEnchantStep, false);
    iIndex = data.iIndex;
    iGrade = data.iGrade;
    Image_ZodiacStone->SetSprite(UIManager::instance->GetSprite(data.strIconName, AtlasType::BundleUIAtlas));
    Image_GradeBack->SetSprite(GradeBack(iGrade));
    ShowFrames(iGrade, SlotRank());
}
int ZodiacStoneIcon::SlotRank() const {
    // NoSlot is caught before the tables are asked. If no row is found for the slot's level, the
    // rank is 0 and no rank mark appears.
    const auto* level =
        infoSlotIndex != NoSlot ? Zodiac::SlotRow(infoSlotIndex, Zodiac::SlotLevel(infoSlotIndex)) : nullptr;
    return level ? level->iSlotRank : 0;
}
// For example, stone grade 3 and slot rank 2 without glow show Image_GradeBg[2] and
// Image_SlotGradeBg_Front[1], and nothing of Image_SlotGradeBg_Back.
void ZodiacStoneIcon::ShowFrames(int stoneGrade, int slotRank, bool glows) {
    ShowOnly(Image_GradeBg, stoneGrade - 1);
    ShowOnly(Image_SlotGradeBg_Front, slotRank - 1);
    ShowOnly(Image_SlotGradeBg_Back, glows ? slotRank - 1 : -1);
}

static constexpr int MarkOfSlots = 1; // slots have the mark of the lowest stones
void ZodiacStoneIcon::SetSlotIcon(const _TextData_ZodiacStoneSlotInfo* data) {
    ShowPart(TextEnchantStep, true);
    WriteText(TextEnchantStep, PlusText(data ? data->iEnchantStep : 0, AtZero::Plus0));
    ShowFrames(MarkOfSlots, data ? data->iSlotRank : 0, true);
}
// Undoes what ShowNoSlot did to the picture and its background, then copies from the other icon,
// which must already have its picture. The slot index has to be copied before SlotRank reads it.
// iIndex and iGrade stay as they were.
void ZodiacStoneIcon::SetSlotIcon(const ZodiacStoneIcon& selectIcon) {
    ShowPart(TextEnchantStep, false);
    Image_ZodiacStone->SetEnabled(true);
    Image_ZodiacStone->SetSprite(selectIcon.Image_ZodiacStone->GetSprite());
    Image_GradeBack->SetColor(Color::White);
    infoSlotIndex = selectIcon.infoSlotIndex;
    ShowFrames(MarkOfSlots, SlotRank(), true);
}
// Clears the slot but not iIndex and iGrade, so these say nothing about whether the icon is empty.
void ZodiacStoneIcon::ShowNoSlot() {
    ShowPart(TextEnchantStep, false);
    ShowFrames(0, 0);
    Image_ZodiacStone->SetEnabled(false);
    Image_ZodiacStone->SetSprite(nullptr);
    Image_GradeBack->SetColor(EmptyPlace);
    infoSlotIndex = NoSlot;
}
void ZodiacStoneIcon::ClickIcon() {
    if (const auto window = Zodiac::Window()) window->ClickIcon(this);
}
void ZodiacStoneIcon::ClickSlotIcon() {
    if (const auto window = Zodiac::Window()) window->ClickSlotIcon(this);
}

void ListItem_ZodiacStone::SetText(int count) {
    Text_StoneCount->SetText(SpareText(count));
}
void ListItem_ZodiacStone::SetEquip(bool isEquip) {
    ShowPart(Filter, isEquip);
}
void ListItem_ZodiacStone::ClickListItem() {
    // The press goes through the icon, so the window receives the icon and not this row.
    Icon->ClickIcon();
}
void ListItem_ZodiacSlotInfoAll::SetText(const std::string& title, const std::string& enchant, bool colorCheck) {
    for (const auto& [label, text] : {std::pair{_TitleText, &title}, std::pair{_EnchantText, &enchant}}) {
        label->SetText(*text);
        TextColours::PaintReached(label, colorCheck, TextColours::EffectsOf::ZodiacSlots);
    }
}
void ListItem_ZodiacSynthesis::ClickSynthesisIcon() {
    if (const auto window = Zodiac::Window()) window->SynthesisCon->DeletePageData(iSeat);
}

void ZodiacResult::SetResultIcon(const SP_ZODIACSTONE_COMBINE& receive) {
    Game().networkMain->Request_Synthesis_FullStack_Count(ToInt(RewardType::ZodiacStone));
    // The list of made stones ends at the first 0: 7, 9, 0, 0 gives two stones. Without a 0 the
    // whole list counts.
    const std::vector<int> made(receive.i32CombineIndex.begin(), std::ranges::find(receive.i32CombineIndex, 0));
    for (int i = 0; i < ResultObj.Count(); ++i) {
        // A place is hidden if there is no stone for it or its index isn't in the table; the other
        // places don't move up. Stones beyond the last place aren't shown. ResultIcons and
        // Text_ResultItems need an entry for each place in ResultObj.
        const auto* stone = i < static_cast<int>(made.size()) ? Zodiac::FindStone(made[i]) : nullptr;
        ShowPart(ResultObj[i], stone != nullptr);
        if (!stone) continue;
        ResultIcons[i]->SetIcon(*stone);
        Text_ResultItems[i]->SetText(stone->strZodiacName);
    }
}
