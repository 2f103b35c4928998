/*
 * Shows one tab and step of the fortunes, and redraws parts of it when the tab, the bag, the level
 * or the fortunes change. ClickMainTab brings up the picture and then opens the first step through
 * CilckSubTab, which calls OptionReload for the options and ShowWhetherOpen for the level.
 * OptionReload and ShowMeans both end in ShowNext, which chooses the hint and the look of the
 * buttons. Options and prices are looked up by _iMainTabIndex and _iSubTabIndex, so these must be
 * set first. While _bAuto is set, neither of them can be changed by a tab.
 */
#include "ui/growth/fortune/UICon_Fortune.h"

#include "engine/Assets.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/FortuneTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Fortune, UICon,
          FIELDS(_MainTab, _MainTabSelected, _SubTab, _SubTabSelected, _Text_MainTab, _Text_SubTab,
                 _ListItem_FortuneOption, _ListItem_FortuneSetEff, _ListItem_FortunePreset, _Button_Insert, _Button_OK,
                 _Button_Reset, _Button_Auto, _Text_Auto, _Text_Cost, _Text_HeldCount, _Text_HeldName,
                 _Text_ContentsPower, _Text_LevelLock, _CostIcon, _HeldIcon, _LevelLockCon, _SetSuccessEffect,
                 _CenterCon, _RightCon, _TextEffectCon, _Text_NoSet, _Text_WhyOpen),
          ACTIONS(ClickMainTab, CilckSubTab, ClickProb, ClickAllSet, Click_PresetApplyButton, FortuneInsert,
                  FortuneConfirmed, FortuneReset, FortuneAutoInsert))

static const bool fortunesFollowBag = WindowKinds::RefreshesWith<UICon_Fortune>(
    Refresh::Items, enum_UICon::UICon_Fortune, [](UICon_Fortune& window) { window.ShowMeans(); });
// The initialiser does the work: it registers the window, so that a change of level calls
// ShowWhetherOpen. The options don't depend on the level and aren't redrawn.
static const bool stepsOpenWithLevels = WindowKinds::RefreshesWith<UICon_Fortune>(
    Refresh::Level, enum_UICon::UICon_Fortune, [](UICon_Fortune& window) { window.ShowWhetherOpen(); });

// --- Opening and closing

void UICon_Fortune::Open() {
    UICon::Open();
    _iMainTabIndex = _iSubTabIndex = 0;
    // This must come before ClickMainTab, which does nothing but show a message while a run is on.
    _bAuto = false;
    SetUsable(_Button_Insert, true);
    // IsCelebrating reads the state of this object. If it were still on from the last time, draws
    // and locks would be refused.
    _SetSuccessEffect->SetActive(false);
    UpdateContentsPower();
    ClickMainTab(0);
    // ClickMainTab finds the picture that is scaled here, so it comes first.
    SizeChange();
}

void UICon_Fortune::Close() {
    UICon::Close();
    for (const auto& row : _ListItem_FortuneSetEff) row->AllSetEffectOff();
}

void UICon_Fortune::Step() {
    // SizeChange notes the size it worked with, so the scaling is done again only when the screen
    // has changed.
    if (Input::ScreenSize() != shownSize) SizeChange();
}

// On low screens the picture is made smaller.
void UICon_Fortune::SizeChange() {
    constexpr float Usual = 1080;
    shownSize = Input::ScreenSize();
    const float height = UIManager::instance->Object().Rectangle()->Height();
    // A height of 810 gives 0.75. A height of 1440 would give more than 1 and is held at 1, so the
    // picture never grows.
    const Vector3 scale = Vector3::One * std::min(height / Usual, 1.f);
    if (_FortuneEffectData) _FortuneEffectData->Object().SetLocalScale(scale);
    _TextEffectCon->SetLocalScale(scale);
}

void UICon_Fortune::UpdateContentsPower() {
    ShowContentsPower(_Text_ContentsPower, PowerOf::Fortunes);
}

void UICon_Fortune::ClickProb() {
    UIManager::instance->ConfirmWin_FortuneProb(_iMainTabIndex);
}
void UICon_Fortune::ClickAllSet() {
    UIManager::instance->ConfirmWin_FortuneAllSet(_iMainTabIndex);
}
void UICon_Fortune::Click_PresetApplyButton() {
    UIManager::instance->Confirm_EquipAndFortunePreset();
}

// --- What belongs to the shown step

const UICon_Fortune::Options* UICon_Fortune::CurrentOptions() const {
    // Null while the game holds no options for this tab and step, so each caller has to check.
    const auto* steps = Game().Dic_FortuneInfo.Find(_iMainTabIndex);
    return steps ? steps->Find(_iSubTabIndex) : nullptr;
}

const _TextData_FortuneCostInfo* UICon_Fortune::CurrentCost() const {
    // The table has a key of its own, so the row is found by comparing the tab and the step that
    // it names.
    for (const auto& [index, row] : TextDataHolder::GetTextData_FortuneCostInfo().m_dicTextData_FortuneCostInfo)
        if (row->iMainTab_Index == _iMainTabIndex && row->iSubTab_Type == _iSubTabIndex) return row;
    return nullptr;
}

int UICon_Fortune::ActivePage() const {
    const List<int>& pages = Game().List_FortunePreset_Number;
    // The list has one entry for each tab. A tab without an entry uses the first page.
    return pages.Has(_iMainTabIndex) ? pages[_iMainTabIndex] : 0;
}

int UICon_Fortune::LockedCount() const {
    const Options* options = CurrentOptions();
    return options ? static_cast<int>(std::count_if(options->begin(), options->end(),
                                                    [](const auto& option) { return option->bLock; }))
                   : 0;
}

int UICon_Fortune::StonesFor(int locked) const {
    const _TextData_FortuneCostInfo* cost = CurrentCost();
    // The price depends on how many options are locked, not on which. Without a row of prices it
    // is 0.
    return cost ? cost->ItemsFor(locked) : 0;
}

void UICon_Fortune::TellAuto() {
    ToastUnderWay("UI.FORTUNE.AUTO_RUNNING");
}
bool UICon_Fortune::GetLockCheck() const {
    // Another lock during a run would change both the type that HasFound looks for and the price
    // of the next draw.
    return _bAuto || IsCelebrating();
}

// --- Tabs

void UICon_Fortune::ClickMainTab(int iIndex) {
    if (_bAuto) return TellAuto();
    _iMainTabIndex = iIndex;
    for (const Ref<SceneObject>& tab : _MainTab) tab->SetActive(false);
    int place = 0;
    // The tabs are filled in the order of the table. With five tabs and three names the last two
    // stay hidden; names beyond the last tab are left out.
    for (const auto& [tab, name] : TextDataHolder::GetTextData_FortuneInfo().m_dicTextData_FortuneInfoTab) {
        if (!_MainTab.Has(place)) break;
        _MainTab[place]->SetActive(true);
        _Text_MainTab[place++]->SetText(name);
    }
    PaintTabs(_Text_MainTab, _MainTabSelected, iIndex);
    // The rows are about to list the sets of another tab, and SetListItem doesn't put out the
    // light of the set before.
    for (const auto& row : _ListItem_FortuneSetEff) row->AllSetEffectOff();
    // The picture comes before the step, because OptionReload draws into _FortuneEffectData and
    // gives up without it.
    ShowPicture();
    CilckSubTab(0);
    FortuneSetInfo(false);
}

void UICon_Fortune::ShowPages() {
    for (int page = 0; page < _ListItem_FortunePreset.Count(); ++page) {
        const bool isBought = Game().List_FortunePreset.Contains(page);
        _ListItem_FortunePreset[page]->SetLock(!isBought);
        // SetLock was given the selection mark too, so a page that isn't bought keeps the look
        // that SetLock gave it.
        if (isBought) _ListItem_FortunePreset[page]->SetSelect(page == ActivePage());
    }
}

void UICon_Fortune::ShowPicture() {
    // A picture is made at the first visit to its tab and then kept, so the others only have to be
    // hidden.
    for (const auto& [tab, picture] : _Dic_FortunePrefab) picture->SetActive(false);
    Ref<SceneObject> picture = _Dic_FortunePrefab.Get(_iMainTabIndex);
    if (!picture) {
        const std::string name = "FortunePrefab_" + std::to_string(_iMainTabIndex);
        // A layout from the bundle has to be set before Make is called, since Make builds the
        // picture by the same name.
        if (const auto& pack = DataHolder::Instance().AssetBundle_UIConPrefab)
            if (auto found = pack->Load<ObjectTemplate>(name)) Templates::SetLayout(name, found->Layout);
        picture = Templates::Make(name, _CenterCon);
        // Nothing is kept for a tab whose picture couldn't be made, so the next visit tries again.
        if (!picture) return;
        picture->SetSiblingIndex(0);
        _Dic_FortunePrefab.Add(_iMainTabIndex, picture);
    }
    picture->SetActive(true);
    _FortuneEffectData = picture->GetComponentInChildren<FortuneEffectData>(true);
}

void UICon_Fortune::CilckSubTab(int iIndex) {
    if (_bAuto) return TellAuto();
    _iSubTabIndex = iIndex;
    for (const Ref<SceneObject>& tab : _SubTab) tab->SetActive(false);
    int place = 0;
    // Rows of other tabs are passed over without counting. A press gives the place of a tab, while
    // CurrentCost compares it with iSubTab_Type, so the rows of one main tab must stand in the
    // order of their steps, from 0.
    for (const auto& [index, row] : TextDataHolder::GetTextData_FortuneCostInfo().m_dicTextData_FortuneCostInfo)
        if (row->iMainTab_Index == _iMainTabIndex && _SubTab.Has(place)) {
            _SubTab[place]->SetActive(true);
            _Text_SubTab[place++]->SetText(Words(row->str_TabName));
        }
    PaintTabs(_Text_SubTab, _SubTabSelected, iIndex);
    _Text_Auto->SetText(Words("UI.FORTUNE.AUTO_TRANSLATE"));
    OptionReload();
    ShowWhetherOpen();
}

void UICon_Fortune::ShowWhetherOpen() {
    const _TextData_FortuneCostInfo* cost = CurrentCost();
    if (!cost) return;
    _Text_LevelLock->SetText(OpensAtText(cost->iLimit_Level, LockOn::Fortune));
    // Reaching the limit is enough: with a limit of 40, level 39 is covered and level 40 is open.
    const bool isClosed = OwnCharacter()->level < cost->iLimit_Level;
    _LevelLockCon->SetActive(isClosed);
    _CenterCon->SetActive(!isClosed);
    _RightCon->SetActive(!isClosed);
}

// --- Options

void UICon_Fortune::OptionReload() {
    // The pages don't depend on the options of the step, so they are shown even when the check
    // below ends the method.
    ShowPages();
    const Options* options = CurrentOptions();
    if (!options || !_FortuneEffectData) return; // the window hasn't been filled yet
    ShowOptions(*options);
    const bool isConfirmed = IsFixed(*options);
    // Drawing and fixing belong to an open step, resetting to a fixed one. The buttons change
    // places, so the player is offered only what fits the state.
    for (const Ref<Image>& button : {_Button_Insert, _Button_OK}) ShowPart(button, !isConfirmed);
    ShowPart(_Button_Reset, isConfirmed);
    ShowPart(_Text_WhyOpen, !isConfirmed);
    ShowNext(*options);
}
void UICon_Fortune::ShowMeans() {
    const Options* options = CurrentOptions();
    // OptionReload would be too much here: it ends the flashes, and a change in the bag can come
    // with a draw whose flashes are still running.
    if (options && _FortuneEffectData) ShowNext(*options);
}
// Shows what the player should do next with the options.
void UICon_Fortune::ShowNext(const Options& options) {
    enum class Next { Draw, Lock, Fix };
    // The full match is tested first, since it can also count as found. With the first option
    // locked, the types 4, 4, 4 give Fix, 4, 4, 2 give Lock and 4, 2, 7 give Draw. Without a lock
    // 4, 4, 2 gives Draw too.
    const Next next = GetFortuneTypeCheck() ? Next::Fix : HasFound(options) ? Next::Lock : Next::Draw;
    static const std::map<Next, const char*> hints{{Next::Draw, "UI.FORTUNE.WHY_OPEN"},
                                                   {Next::Lock, "UI.FORTUNE.LOCK_MATCH"},
                                                   {Next::Fix, "UI.FORTUNE.FIX_FIRST"}};
    _Text_WhyOpen->SetText(Words(hints.at(next)));
    ShowStones(next == Next::Draw);
    SetUsable(_Button_OK, next == Next::Fix);
    const char* whyNotAuto = WhyNotAuto(options);
    if (CurrentCost()) SetUsableUnless(_Button_Auto, whyNotAuto);
    // Three of a kind can still be drawn again, after a warning, but the button doesn't invite to it.
    if (next == Next::Fix && !whyNotAuto) SetLit(_Button_Auto, false);
}
void UICon_Fortune::ShowOptions(const Options& options) {
    // All rows and lines are cleared first. If the step has fewer options than there are rows, the
    // rest then stay empty and dark, without anything from the step before.
    for (const auto& row : _ListItem_FortuneOption) row->ShowNone();
    _FortuneEffectData->DarkenLines();
    _FortuneEffectData->ActiveEffReset();
    for (int i = 0; i < std::min(options.Count(), _ListItem_FortuneOption.Count()); ++i) {
        const FortuneInfo& option = *options[i];
        _ListItem_FortuneOption[i]->SetListItem(option, i);
        _FortuneEffectData->SetLineEffect(option.DataInfo.iIndex, i);
    }
}
// Shows how many stones another draw costs. Its button is golden while a draw is the next thing to do.
void UICon_Fortune::ShowStones(bool isNextStep) {
    const _TextData_FortuneCostInfo* cost = CurrentCost();
    if (!cost) return;
    const auto* item = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(cost->iCostItem_Index);
    for (const Ref<ItemIcon_New>& icon : {_HeldIcon, _CostIcon})
        icon->SetItemIcon(cost->iCostItem_Index, cost->bCostItem_BoundType);
    _Text_HeldName->SetText(item ? item->GetName(cost->bCostItem_BoundType) : "");
    _strCostItemIconName = item ? item->strItem_Sprite : "";
    // If all options are locked nothing can be drawn. Then the price of the draw before stays.
    const int locked = LockedCount(), most = _ListItem_FortuneOption.Count() - 1;
    // With three rows most is 2, so three locked options show the price for two. The count of held
    // stones and the look of the button are then left alone.
    _Text_Cost->SetText(PiecesInText(StonesFor(std::min(locked, most))));
    if (locked > most) return;
    const bool isEnough = PriceLook::ShowItemsNeeded(_Text_HeldCount, StonesFor(locked), cost->iCostItem_Index);
    // While there are too few stones the button is pale, but a press still says what is missing.
    SetLit(_Button_Insert, isEnough, isNextStep ? ButtonPicture::Golden : ButtonPicture::Plain);
}

void UICon_Fortune::FortuneSetInfo(bool bSetActive) {
    // All rows are hidden first, so those beyond the reached sets stay hidden. If there are more
    // sets than rows, the last ones aren't listed.
    for (const auto& row : _ListItem_FortuneSetEff) row->SetListItem(0);
    const auto reached = ReachedFortuneSets(_iMainTabIndex);
    ShowPart(_Text_NoSet, reached.Empty());
    for (int i = 0; i < std::min(reached.Count(), _ListItem_FortuneSetEff.Count()); ++i) {
        _ListItem_FortuneSetEff[i]->SetListItem(reached[i]->iIndex);
        // The row needs the set and its effects from SetListItem before it can light up. Without
        // bSetActive no light is started, but one that is on isn't put out either.
        if (bSetActive) _ListItem_FortuneSetEff[i]->SetEffectActive();
    }
}
