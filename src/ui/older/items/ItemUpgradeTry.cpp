#include "ui/older/items/ItemUpgradeTry.h"

#include "engine/Assets.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/ItemQuality.h"
#include "protocol/Items.h"
#include "protocol/enums/Enhancement.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/AttemptEnd.h"
#include "ui/framework/ButtonLook.h"
#include "ui/hud/messages/ChangedStats.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/skills/StatContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(StatInfoListItem, Component, FIELDS(Text_Before, Text_After), ACTIONS())
COMPONENT(ItemUpgradeTry, Component,
          FIELDS(ItemIcon, Text_ItemName, Text_Result, Text_UpBefore, Text_UpArrow, Text_UpAfter, Text_Button_Confirm,
                 Image_ResultBg, StatContainer, SucEffObj, StatInfoListItem, Button_Confirm, FadeInOutImage),
          ACTIONS(OnAnimationEvent, ButtonClick, StartFadeOut))

// The animation's "Result": first one of these two, then the end that belongs to the result code of the answer.
static constexpr int NoAnswerYet = -2, AnswerHasCome = -1;
static std::optional<int> EndOf(int result) { // empty if the server has refused, and nothing was tried
    enum { Success, Kept, Sunk, Reset, Broken };
    const std::optional<State_Type> state = AttemptEnd::Of(result).Cell;
    if (!state) return std::nullopt;
    switch (*state) {
    case State_Type::Success: return Success;
    case State_Type::Fail: return Kept;
    case State_Type::Damaga: // has no end of its own
    case State_Type::Initial: return Reset;
    case State_Type::Destory: return Broken;
    default: return Sunk;
    }
}

void ItemUpgradeTry::Created() {
    MyAnimator = GetComponent<Animator>(); // it has to be on this object, so that its events arrive here
    if (MyAnimator && MyAnimator->Controller.empty()) MyAnimator->SetController("OlderEnchant");
}
void ItemUpgradeTry::Disabled() {
    ShowPart(FadeInOutImage, false);
    if (bSetResult()) ApplyUnseen();
}
// When the panel closes before the result was shown, the result still counts, and a toast tells it.
void ItemUpgradeTry::ApplyUnseen() {
    ApplyUpgradeResult();
    GameScreen::Toast(Text_ItemName->GetText() + ": " + Text_Result->GetText(), iUpgradeResult == SUCCESS);
}

// --- The hammer strokes and the request

static constexpr int TestItem = 1011; // an item of the table, so that a test needs none of the player's
static constexpr int TestStep = 2;    // the step to which the test item sinks

void ItemUpgradeTry::SetButton(const char* sprite, const char* key) {
    Button_Confirm->SetSprite(Game().PlayUIManager_->GetSprite(sprite, AtlasType::SprietAtlas));
    Text_Button_Confirm->SetText(Words(key));
    Text_Button_Confirm->SetColor(Color::White);
}

void ItemUpgradeTry::Open(uint64_t item, uint64_t stone, uint64_t charms) {
    bTest = false;
    phase = Phase::Hammering;
    target = OlderItems::Find(item);
    materialUnique = stone;
    luckyCharmUnique = charms;
    Object().SetActive(true);
    if (!target || !OlderItems::RowOf(target->index) || stone == 0) {
        OlderToast("ItemUpgradeTry.Open_New.167.73");
        Object().SetActive(false); // the music hasn't changed yet, so there is nothing else to undo
        return Log::Error("Fatal Error : ItemUpgradeTry.Open_New");
    }
    Begin();
}
void ItemUpgradeTry::OpenTest() {
    bTest = true;
    phase = Phase::Hammering;
    target = std::make_shared<ItemLiveData_New>();
    target->index = TestItem;
    target->reinforcement = TestStep + 1;
    materialUnique = 0;
    Object().SetActive(true);
    Begin();
}
void ItemUpgradeTry::Begin() {
    const _TextData_ItemInfo_New& row = *OlderItems::RowOf(target->index);
    ItemIcon->SetItemIcon(target);
    MyAnimator->SetInteger("Result", NoAnswerYet);
    Text_ItemName->SetText(row.GetName());
    PaintInGrade(Text_ItemName, row.iItem_ItemRank);
    ShowPart(Button_Confirm, true);
    SetButton(ButtonPicture::OlderRed, "ItemUpgradeTry.Open_New.189.36");
    ShowPart(SucEffObj, false);
    ShowPart(Image_ResultBg, false);
    ShowPart(StatContainer, false);
    Text_Result->SetText("");
    Text_UpBefore->SetText("");
    Text_UpArrow->SetText("");
    Text_UpAfter->SetText("");
    ItemIcon->SetColor(Color::White);
    music.Play("ItemUpgrade_Rolling3", true);
}

void ItemUpgradeTry::OnAnimationEvent(int etype) {
    const auto play = [](const char* sound) { Game().SoundEffect(sound); };
    switch (etype) {
    case FirstStroke:
    case SecondStroke: return play("HammerSound");
    case ThirdStroke:
        play("Bigwin_small");
        play("HammerSound");
        break;
    case LastStroke:
        play("FinalHammerSound");
        phase = Phase::Struck;
        break;
    case BarIsFull: return BarReached_New();
    case ResultIsDue:
        if (bSetResult()) ApplyUpgradeResult();
        break;
    default: break;
    }
}

void ItemUpgradeTry::BarReached_New() {
    phase = Phase::Asking;
    ShowPart(Button_Confirm, false);
    if (bTest) return ItemNetworkResult(ENUM_ALL_ERROR_ENCHANT_DOWN, TestStep);
    // One of the two may be gone by now: its time was over, or the player has lost it by dying.
    const auto stone = OlderItems::Find(materialUnique);
    if (!stone || !OlderItems::Find(target->unique)) return Leave();
    stoneGroup = AttemptEnd::GroupOf(stone);
    requests.Ask(
        *this, CP_ItemEnchant::ProtocolId,
        [this] { Game().networkMain->ItemUpgrade(target->unique, materialUnique, luckyCharmUnique != 0); },
        [this](RequestEnd how) {
            // Without an answer no button would lead out of this panel.
            if (how != RequestEnd::Answered && phase == Phase::Asking) Leave();
        });
}

// The screen darkens before the result is shown, and becomes bright again with it.
void ItemUpgradeTry::StartFadeOut() {
    Start(fading, Fade());
}
Routine ItemUpgradeTry::Fade() {
    constexpr float Dark = 0.75f, Back = 0.25f;
    ShowPart(FadeInOutImage, true);
    for (float time = 0; time < Dark + Back; time += Clock::FrameTime()) {
        FadeInOutImage->SetAlpha(time < Dark ? time / Dark : 1 - (time - Dark) / Back);
        co_await NextFrame();
    }
    ShowPart(FadeInOutImage, false);
}

// --- The answer

bool ItemUpgradeTry::TakeAnswer(int result, int step) {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    const Ref<ItemUpgradeTry> panel = older ? older->ItemUpgradeTry_ : nullptr;
    if (!panel || !panel->requests.TakeAnswer(CP_ItemEnchant::ProtocolId)) return false;
    if (!EndOf(result)) TellRefusal(result);
    panel->ItemNetworkResult(result, step);
    if (panel->bSetResult() && !IsShown(panel)) {
        panel->ApplyUnseen();
        older->AllItemUpdate();
    }
    return true;
}

void ItemUpgradeTry::UseUp(uint64_t& unique) {
    const auto stack = OlderItems::Find(unique);
    if (!stack) return;
    Game().SetItemCount(unique, stack->qtx - 1);
    if (stack->qtx < 1) unique = 0;
}
void ItemUpgradeTry::ItemNetworkResult(int result, int step) {
    if (!EndOf(result)) return Leave();
    iUpgradeResult = result;
    iUpgradeResultDetail = step;
    UseUp(materialUnique);
    phase = Phase::Answered;
    MyAnimator->SetInteger("Result", AnswerHasCome);
    ShowPart(Button_Confirm, true);
    SetButton(ButtonPicture::OlderGolden, "ItemUpgradeTry.ItemNetworkResult.366.36");
}

// --- The result

static std::string StepText(int step) {
    return step == 0 ? "0" : PlusText(step);
}
void ItemUpgradeTry::ShowSteps(int before, int after) {
    Text_UpBefore->SetText(StepText(before));
    Text_UpArrow->SetText(Trim(Becomes));
    Text_UpAfter->SetText(StepText(after));
}

void ItemUpgradeTry::ApplyUpgradeResult() {
    phase = Phase::Told;
    MyAnimator->SetInteger("Result", *EndOf(iUpgradeResult));
    ShowPart(Image_ResultBg, true);
    // If the server has told the whole bag in the meantime, there is a new record of the item.
    if (const auto owned = OlderItems::Find(target->unique)) target = owned;
    const int before = target->reinforcement;
    AttemptEnd::Renew(*target, {iUpgradeResult, iUpgradeResultDetail}, stoneGroup);
    const int after = target->reinforcement;
    switch (iUpgradeResult) {
    case SUCCESS: return ShowSuccess(before, after);
    case ENUM_ALL_ERROR_ENCHANT_FAIL: return Text_Result->SetText(Words("ItemUpgradeTry.ApplyUpgradeResult.536.44"));
    case ENUM_ALL_ERROR_ENCHANT_DISTROY: return ShowDestroyed();
    default: return ShowLoss(before, after);
    }
}

static std::string LossText(int result, int step) {
    const AttemptEnd end = AttemptEnd::Of(result);
    if (end.IsLoss) return Words(end.Text);
    if (end.Cell == State_Type::Initial) return Words("ItemUpgradeTry.ApplyUpgradeResult.561.40");
    return Words("ItemUpgradeTry.ApplyUpgradeResult.547.40") + StepInText(step) +
           Words("ItemUpgradeTry.ApplyUpgradeResult.547.83");
}
void ItemUpgradeTry::ShowLoss(int before, int after) {
    ShowSteps(before, after);
    Text_Result->SetText(LossText(iUpgradeResult, after));
    ItemIcon->SetItemIcon(target);
}

void ItemUpgradeTry::ShowSuccess(int before, int after) {
    const bool hasRisen = before < after;
    ShowPart(StatContainer, true);
    ShowPart(SucEffObj, true);
    Text_Result->SetText(hasRisen ? Words("ItemUpgradeTry.ApplyUpgradeResult.426.36")
                                  : Words("ItemUpgradeTry.ApplyUpgradeResult.428.36"));
    ShowSteps(before, after);
    const _TextData_ItemInfo_New& row = *OlderItems::RowOf(target->index);
    ShowStats(row, before, after);
    ItemIcon->SetItemIcon(target);
}
void ItemUpgradeTry::ShowStats(const _TextData_ItemInfo_New& row, int before, int after) {
    for (const auto& line : StatInfoListItem) ShowPart(line, false);
    int shownLines = 0;
    for (const auto& [stat, values] : row.dicItem_Stats) {
        if (stat == 0 || !values.Has(before) || !values.Has(after) || !StatInfoListItem.Has(shownLines)) continue;
        const int was = StatAtStep(values[0], values[before], target->_iQuelity).Whole(),
                  is = StatAtStep(values[0], values[after], target->_iQuelity).Whole();
        if (was < 1 && is < 1) continue;
        const auto& line = StatInfoListItem[shownLines++];
        ShowPart(line, true);
        line->Text_Before->SetText(StatGainText(stat, was));
        line->Text_After->SetText(StatNumber(is, StatDigits::Plain) + GameNames::StatUnit(stat));
    }
}

void ItemUpgradeTry::ShowDestroyed() {
    Text_Result->SetText(Words("ItemUpgradeTry.ApplyUpgradeResult.569.40"));
    if (const Ref<PC> me = OwnCharacter())
        for (const ItemEquipPos place : me->equipedDisplay.Keys())
            if (me->equipedDisplay[place] && me->equipedDisplay[place]->unique == target->unique)
                me->equipedDisplay.Remove(place);
    if (const auto& detail = Game().PlayUIManager_->ItemDetailUIContainer_) detail->Close();
}

// --- Closing

// Windows behind this one may show the item, or the stats that it gives.
static void RenewWindowsBehind() {
    PlayUIManager& windows = *Game().PlayUIManager_;
    windows.AllItemUpdate();
    const auto& character = windows.EquipStatUIContainer_;
    if (IsShown(character) && IsShown(character->StatContainer)) character->StatContainer->Renew();
}
void ItemUpgradeTry::ButtonClick() {
    if (bSetResult()) ApplyUnseen(); // first, since the windows behind show the item
    Leave();
}
void ItemUpgradeTry::Leave() {
    if (!bCancelable()) RenewWindowsBehind(); // an attempt that was called off has changed nothing
    TryClose();
}
void ItemUpgradeTry::TryClose() {
    music.End();
    Object().SetActive(false); // Disabled applies a result that wasn't shown yet
    phase = Phase::Hammering;
    ChangedStats::Tell(); // changes of stats that this panel has covered
}
