/*
 * Keeps the skill bar in step with the game state and turns presses into casts or choices. News of
 * skills leads to SetSlot, which fills the slots and then picks the visible page; cooldown news
 * redraws only the cooldown images. A press goes first to a skill window that waits for a slot,
 * and otherwise through the container to the character. Slots count from 0 here, but the game
 * state and the server's messages start them at SkillBars::FirstPlace, so the code adds or
 * subtracts it when it crosses over.
 */
#include "ui/hud/QuickSlotUIContainer_Skill.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "protocol/SkillBars.h"
#include "requests/NetworkMain.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/hud/PartOfScreen.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/skills/MugongCon_SkillInfo.h"
#include "ui/older/skills/UICon_Mugong.h"
#include "ui/skills/SkillPlaces.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "world/auto/AutoManager.h"
#include "world/control/PlayerControl.h"

COMPONENT(QuickSlotBtn_Skill, AutoUseSlot,
          FIELDS(ItemIcon, Image_Eff, Image_Auto_Possible, Image_Auto_OnBar, Image_OwnCool, Image_TypeCool,
                 Image_WholeCool),
          ACTIONS(ClickSlot))
COMPONENT(QuickSlotUIContainer_Skill, Component, FIELDS(Pages, Text_Page), ACTIONS())

Ref<QuickSlotUIContainer_Skill> QuickSlotUIContainer_Skill::OfScreen() {
    return PartOfScreen<QuickSlotUIContainer_Skill>();
}
static void RefreshSkillBar() {
    if (const auto bar = QuickSlotUIContainer_Skill::OfScreen()) bar->SetSlot();
}
static const bool skillBarFollows[] = {News::Hears(Refresh::Skills, RefreshSkillBar),
                                       News::Hears(Refresh::SkillList, RefreshSkillBar),
                                       News::Hears(Refresh::CoolDowns, [] {
                                           if (const auto bar = QuickSlotUIContainer_Skill::OfScreen()) bar->SetCool();
                                       })};
// The slot with this number in the server's messages; null for a slot of the common bar.
static Ref<QuickSlotBtn_Skill> PlaceOfSkillBar(int number) {
    // FirstPlace + 4 gives place 4. FirstPlace - 1 gives -1, a slot of the common bar, and then
    // this bar isn't even looked up.
    const int place = number - SkillBars::FirstPlace;
    const auto bar = place >= 0 ? QuickSlotUIContainer_Skill::OfScreen() : nullptr;
    return bar && bar->QuickSlotBtn.Has(place) ? bar->QuickSlotBtn[place] : nullptr;
}
static const int skillBarShows[] = {AutoManager::AutoUseChanged.Add([](int number) {
                                        // The game state is read with the server's number, not
                                        // with the place on this bar.
                                        if (const auto place = PlaceOfSkillBar(number))
                                            place->SetAuto(Game().quickSlotItem[number]->iAutoUse != 0);
                                    }),
                                    AutoManager::SkillCast.Add([](int number) {
                                        const auto place = PlaceOfSkillBar(number);
                                        if (place && Game().UIClickEffManager_)
                                            Game().UIClickEffManager_->UIEffect(&place->Object());
                                    })};

// --- A slot

void QuickSlotBtn_Skill::ClickSlot() {
    UIManager& windows = *UIManager::instance;
    // If a skill window has asked the player to choose a slot, the press chooses this one.
    if (const auto older = Opened<UICon_Mugong>(enum_UICon::UICon_Mugong);
        older && older->_MugongCon_SkillInfo->IsChoosing())
        return older->_MugongCon_SkillInfo->Click_QuickSlotSkill(SlotNum);
    // The newer window is asked second and gets the press only if it needs this slot. Otherwise
    // the press casts the skill.
    const auto window = windows.Find<UICon_Mugong_New>(enum_UICon::UICon_Mugong_New);
    if (window && window->NeedInteract_QuickSlotSkill(SlotNum)) return window->ClickPresetListItem(SlotNum);
    if (const auto bar = Object().GetComponentInParent<QuickSlotUIContainer_Skill>()) bar->ClickSlot(*this);
}

void QuickSlotBtn_Skill::Enabled() {
    // A slot can be enabled before the game exists, and the cooldowns can't be read then.
    if (GameMain::Instance) SetCool();
}
void QuickSlotBtn_Skill::QuickSlotInit() {
    // This has to come first: SetAuto and SetCool read SkillIndex, and with the old one they would
    // still show marks for the removed skill.
    SkillIndex = 0;
    if (ItemIcon) ItemIcon->Init();
    ShowPart(ItemIcon, false);
    SetAuto(false);
    SetCool();
}

void QuickSlotBtn_Skill::SetCool() {
    CoolTimeImage::ShowSkill(SkillIndex, Image_OwnCool, Image_TypeCool, Image_WholeCool);
}

void QuickSlotBtn_Skill::AskForAuto(bool isOn) const {
    // An empty slot or an unchanged state sends nothing. bQuickSlotAuto stays as it is here; it
    // changes when AutoUseChanged brings the answer to SetAuto.
    if (SkillIndex != 0 && bQuickSlotAuto != isOn)
        Game().networkMain->QuickSlotAuto(ToInt(isOn ? SP_QuickSlot_Auto_Type::Auto : SP_QuickSlot_Auto_Type::AutoOff),
                                          SkillBars::FirstPlace + SlotNum);
}
void QuickSlotBtn_Skill::AutoOn() {
    AskForAuto(true);
}
void QuickSlotBtn_Skill::AutoOff() {
    AskForAuto(false);
}
void QuickSlotBtn_Skill::SetAuto(bool isOn) {
    bQuickSlotAuto = isOn;
    // An empty slot that isn't automatic shows neither mark, a filled one shows the first, and an
    // automatic one shows only the second.
    ShowPart(Image_Auto_Possible, SkillIndex != 0 && !isOn);
    ShowPart(Image_Auto_OnBar, isOn);
}

// --- The bar

void QuickSlotUIContainer_Skill::Created() {
    QuickSlotBtn = Object().GetComponentsInChildren<QuickSlotBtn_Skill>(true);
    // SlotNum must equal the index in the list, since PlaceOfSkillBar finds slots by index while
    // requests and casts are numbered by SlotNum.
    for (int i = 0; i < QuickSlotBtn.Count(); ++i) QuickSlotBtn[i]->SlotNum = i;
}

void QuickSlotUIContainer_Skill::SetSlot() {
    // The slots come before the page, because ShowPage looks at their SkillIndex to decide whether
    // the bar is used.
    for (int key = 0; key < QuickSlotBtn.Count(); ++key) SetEachSlot(key);
    ShowPage();
}

void QuickSlotUIContainer_Skill::ShowPage() {
    const auto holdsSkill = [](const Ref<QuickSlotBtn_Skill>& slot) { return slot->SkillIndex != 0; };
    // Slots of all pages count, not just those of the visible one. So an empty page still shows
    // while another page holds a skill.
    const bool isUsed = isChoosing || std::ranges::any_of(QuickSlotBtn, holdsSkill);
    for (int i = 0; i < Pages.Count(); ++i) ShowPart(Pages[i], isUsed && i == Game().selectedQuickSlot_Skill);
    WriteText(Text_Page, PageNumberText(Game().selectedQuickSlot_Skill));
    ShowPart(Text_Page, isUsed);
}

void QuickSlotUIContainer_Skill::SetEachSlot(int key) {
    QuickSlotBtn_Skill& slot = *QuickSlotBtn[key];
    const std::shared_ptr<QuickSlot_Info> info = Game().quickSlotItem.Get(SkillBars::FirstPlace + key);
    const std::shared_ptr<SkillData> held = info ? HeldSkills::Find(info->iIndex) : nullptr;
    // A slot is also emptied if its entry is still in the game state but the player doesn't hold
    // that skill.
    if (!held) return slot.QuickSlotInit();
    // Set before SetAuto and SetCool, which both depend on it.
    slot.SkillIndex = held->iSkillIndex;
    ShowPart(slot.ItemIcon, true);
    if (slot.ItemIcon) slot.ItemIcon->SetSkill(held->iSkillIndex, held->iSkillLevel);
    slot.SetAuto(info->iAutoUse != 0);
    slot.SetCool();
}

void QuickSlotUIContainer_Skill::SetCool() {
    for (const Ref<QuickSlotBtn_Skill>& slot : QuickSlotBtn) slot->SetCool();
}

void QuickSlotUIContainer_Skill::SetSlotStatus_Skill(int skillIndex, std::optional<SkillColumn> column) {
    // Index 0 ends the choosing: the marks disappear, and ShowPage hides the bar again if nothing
    // is on it.
    isChoosing = skillIndex != 0;
    // Without a column this list stays empty and isn't consulted, so that all slots are marked.
    const List<int> ofColumn = column ? SkillPlaces::PlacesOf(*column).Active : List<int>();
    for (const Ref<QuickSlotBtn_Skill>& slot : QuickSlotBtn)
        ShowPart(slot->Image_Eff, isChoosing && (!column || ofColumn.Contains(slot->SlotNum)));
    ShowPage();
}

void QuickSlotUIContainer_Skill::ClickSlot(QuickSlotBtn_Skill& slot) const {
    if (Game().bInvisibleMode || !Game().SkillCoolCheck(slot.SkillIndex)) return;
    // The event is fired only if the character accepts the cast; the listener above then plays the
    // click effect on this slot.
    if (Game().playerControl->CastFromBar(slot.SkillIndex))
        AutoManager::SkillCast.Fire(SkillBars::FirstPlace + slot.SlotNum);
}
