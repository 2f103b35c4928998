/*
 * Shows how far one guardian or transform is awakened, what its next step changes and costs, and
 * lets the player try that step. Open stores the type and index, and UpdateAwaken derives the old
 * and new step from them before it redraws icon, stats and price. A click on start runs
 * AwakeStartCon, which plays an effect and then sends the request; TryResult takes the success and
 * redraws. _bTryDelay blocks a second try in between.
 */
#include "ui/growth/guardians/UICon_Confirm_Awaken.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "tables/growth/TextData_AwakeningInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/guardians/AwakenRows.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"

COMPONENT(UICon_Confirm_Awaken, UICon,
          FIELDS(_ListItem_TransformIcon, _ListItem_SinSuIcon, _List_AwakenStat, _Text_MyAwakenPoint, _Text_AwakenCost,
                 _TryEffectCon, _TrySuccessEffectCon, _Button_AwakeStart),
          ACTIONS(ClickAwakenOptionList, ClickAwakenStart))

namespace {
// Null for any other type.
const Spirits* KindOf(int type) {
    switch (static_cast<enum_AwakenType>(type)) {
    case enum_AwakenType::Sinsu: return &Spirits::Guardians();
    case enum_AwakenType::Transform: return &Spirits::Transforms();
    default: return nullptr;
    }
}
} // namespace

// Ends a try left over from an earlier opening before it takes the new type and index, because
// AwakeStartCon reads both at the moment it sends.
void UICon_Confirm_Awaken::Open(int iType, int iIndex) {
    UICon::Open();
    Stop(_AwakenStartCo);
    _bTryDelay = false;
    _iType = iType;
    _iIndex = iIndex;
    ShowPart(_TryEffectCon, false);
    for (const Ref<SceneObject>& effect : _TrySuccessEffectCon) ShowPart(effect, false);
    UpdateAwaken();
}

// Closing during the 2.5 seconds of the effect ends the try before its request has gone out.
void UICon_Confirm_Awaken::Close() {
    Stop(_AwakenStartCo);
    _bTryDelay = false;
    UICon::Close();
}

// --- What the next step takes and gives

void UICon_Confirm_Awaken::UpdateAwaken() {
    _Text_MyAwakenPoint->SetText(UnspentPointsText(Game()._iAwakenPoint));
    const Spirits* kind = KindOf(_iType);
    if (!kind) return;
    const auto held = kind->Held(_iIndex);
    // A spirit that the player doesn't hold counts as step 0, so its next step is 1. SetAwakenStat
    // and ShowCost read both numbers and must run after this.
    _iOldStep = held ? held->Step : 0;
    _iNewStep = _iOldStep + 1;

    ShowIcon(*kind);
    SetAwakenStat();
    ShowCost();
}

void UICon_Confirm_Awaken::ShowCost() {
    // The entry at the number of steps already reached belongs to the next step. With five
    // entries, step 2 reads steps[2], the third; at step 5 there is no entry, so the button is off
    // and no price is shown.
    const List<int> steps = TextData_AwakeningInfo::GroupsOf(_iType, _iIndex);
    const bool hasNext = steps.Has(_iOldStep);
    SetUsable(_Button_AwakeStart, hasNext);
    if (!hasNext) return _Text_AwakenCost->SetText("");
    const auto* stats =
        TextDataHolder::GetTextData_AwakeningInfo().m_dicTextData_AwakeningGroupInfo.Find(steps[_iOldStep]);
    _iCost = stats ? stats->First()->iCost : 0;
    // Having exactly the price is enough: 30 points pay for a cost of 30, here as in
    // ClickAwakenStart.
    _Text_AwakenCost->SetText(
        GameMain::GetTranslationFile("UI.AWAKEN_CONFIRM.COST", "<COST>",
                                     PriceLook::PriceText(PiecesInText(_iCost), Game()._iAwakenPoint >= _iCost)));
}

void UICon_Confirm_Awaken::ShowIcon(const Spirits& kind) {
    const bool isGuardian = _iType == ToInt(enum_AwakenType::Sinsu);
    ShowPart(_ListItem_SinSuIcon, isGuardian);
    ShowPart(_ListItem_TransformIcon, !isGuardian);
    // Both branches need one common type, so one of them is cast to the base SpiritRow.
    SpiritRow& icon = isGuardian ? static_cast<SpiritRow&>(*_ListItem_SinSuIcon) : *_ListItem_TransformIcon;
    icon.Show(_iIndex);
    // Without a chosen look the one in use shows its own; here a guardian is marked for that, too.
    if (kind.Worn() == 0) ShowPart(icon.Image_AppearanceSelected, _iIndex == kind.InUse());
}
void UICon_Confirm_Awaken::SetAwakenStat() {
    for (const auto& row : _List_AwakenStat) row->ResetListItem();
    const Spirits* kind = KindOf(_iType);
    if (!kind || !kind->Find(_iIndex)) return;
    const TextData_AwakeningInfo& table = TextDataHolder::GetTextData_AwakeningInfo();
    const Dictionary<int, int> before = table.GetAwakenStat(_iType, _iIndex, _iOldStep),
                               after = table.GetAwakenStat(_iType, _iIndex, _iNewStep);
    const bool hasNext = table.GroupsOf(_iType, _iIndex).Has(_iOldStep);
    ListItem_AwakenStat& step = *_List_AwakenStat[0];
    step.Object().SetActive(true);
    step._Text_StatT->SetText(Words("UI.AWAKEN.STAT_TITLE"));
    step._Text_OldStat->SetText(AwakeningText(_iOldStep, AwakeningBeside::Stats));
    step.ShowNew(hasNext ? AwakeningText(_iNewStep, AwakeningBeside::Stats) : "");
    int place = 1;
    // Row 0 holds the step, so the stats start at row 1, and those beyond the last row are left
    // out. After the last step the present stats are listed, with 0 as their new value.
    for (const auto& [stat, value] : hasNext ? after : before)
        if (_List_AwakenStat.Has(place))
            _List_AwakenStat[place++]->SetListItem(stat, before.Get(stat), hasNext ? value : 0);
}

void UICon_Confirm_Awaken::ClickAwakenOptionList() {
    if (!_bTryDelay) UIManager::instance->Confirm_AwakenOptinListUICon(_iType, _iIndex);
}

// --- A try

void UICon_Confirm_Awaken::ClickAwakenStart() {
    if (Game()._iAwakenPoint < _iCost) return ToastWords("SYSTEM.AWAKEN_TRY.ERROR_COST");
    if (_bTryDelay) return;
    Stop(_AwakenStartCo);
    Start(_AwakenStartCo, AwakeStartCon());
}

Routine UICon_Confirm_Awaken::AwakeStartCon() {
    ShowPart(_TryEffectCon, true);
    _bTryDelay = true;
    co_await Seconds(2.5f);
    Requests::Ask(
        *this, [this] { Game().networkMain->SendAwakenTry(static_cast<enum_AwakenType>(_iType), _iIndex); },
        [this](RequestEnd how) {
            // An answered request leaves the flag set until TryResult clears it. With any other
            // end the player may try again at once.
            if (how != RequestEnd::Answered) _bTryDelay = false;
        });
}

// Tells how many points the player has got and, if he can't spend them yet, from which level on he can.
static std::string MeditationNews(int points) {
    const TextData_LevelLimitInfo& limits = TextDataHolder::GetTextData_LevelLimitInfo();
    const int spentIn = ToInt(enum_UICon::UICon_Meditation);
    const int* level = limits.Dic_Resources.Find(spentIn);
    std::string gained = GameMain::GetTranslationFile("UI.AWAKEN.MEDITATION_POINT_GET", "<POINT>", ToText(points));
    if (level && limits.UILevelLimitCheck(spentIn))
        gained += "\n" + GameMain::GetTranslationFile("UI.AWAKEN.MEDITATION_LATER", "<LEVEL>", NeededLevelText(*level));
    return gained;
}

// The toast with the points appears for whichever spirit was awakened; the redraw and the effect
// need the window to show that same one.
void UICon_Confirm_Awaken::TryResult(int iType, int index) {
    _bTryDelay = false;
    const Spirits* kind = KindOf(iType);
    const auto held = kind ? kind->Held(index) : std::nullopt;
    const int step = held ? held->Step : 0;
    const List<int> steps = TextData_AwakeningInfo::GroupsOf(iType, index);
    // The held step already includes this try, so its entry is one lower: step 3 reads steps[2].
    // For step 0 the result stays at 0 instead of -1.
    const int reached = std::max(step - 1, 0);
    const int points =
        steps.Has(reached) ? TextDataHolder::GetTextData_AwakeningInfo().GetMeditationPoint(steps[reached]) : 0;
    GameScreen::Toast(MeditationNews(points), true);
    if (iType != _iType || index != _iIndex) return; // the window shows another one by now
    UpdateAwaken();
    if (_TrySuccessEffectCon.Has(step - 1)) ShowPart(_TrySuccessEffectCon[step - 1], true);
}
