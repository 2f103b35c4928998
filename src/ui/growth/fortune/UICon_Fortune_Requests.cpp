// Drawing options, fixing and resetting steps, buying and choosing pages, and the server's answers.
#include "ui/growth/fortune/UICon_Fortune.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "net/Requests.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/FortuneTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"

void UICon_Fortune::Send(int what, int page) {
    // The last argument is the key of the stones, which only a draw needs. The page is a parameter
    // because buying and changing name a page other than the active one.
    Game().networkMain->SendFortune(what, page, _iMainTabIndex, _iSubTabIndex, 0);
}

// The key of the player's stones, by which a draw names them; 0: he has none. Whether there are enough, GetCostItemCnt
// says by the item of the table of prices; a test sees to it that this is the same.
static int64_t KeyOfStones() {
    return static_cast<int64_t>(Game().GetItemUnique(KnownItem::FortuneStone));
}
void UICon_Fortune::SendInsert() {
    // Without stones the key is 0, and no request goes out.
    if (const int64_t stones = KeyOfStones()) DrawWith(stones);
}
void UICon_Fortune::DrawWith(int64_t stones) {
    Requests::Ask(
        *this,
        [=, this] {
            Game().networkMain->SendFortune(FortuneAction::Draw, ActivePage(), _iMainTabIndex, _iSubTabIndex, stones);
        },
        [this](RequestEnd how) {
            // After an answer FortuneInsertProcess carries the run on. Without one nothing would,
            // and _bAuto would stay set, so that tabs and draws were refused. A single draw leaves
            // no such state behind.
            if (how == RequestEnd::Answered || !_bAuto) return; // an automatic run ends if there is no answer
            StopAuto();
            OptionReload();
        });
}

// --- Questions

void UICon_Fortune::Ask(const char* content, const char* title, const char* yes, void (UICon_Fortune::*then)()) {
    // then is a method of this window that takes no arguments, so whatever it needs must be kept
    // in the window until the answer comes.
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, OnYes(std::bind_front(then, this))},
        {.Content = Words(content), .Title = title ? Words(title) : UsualWords, .Yes = yes ? Words(yes) : UsualWords});
}

void UICon_Fortune::AskPrice(const char* content, const CostDataInfo& price, void (UICon_Fortune::*then)()) {
    // A price that isn't in coins is shown as TotalDia, whatever its type.
    const enum_CostType currency = price.iCost_Type == price.Coins ? enum_CostType::Coin : enum_CostType::TotalDia;
    UIManager& windows = *UIManager::instance;
    windows.ConfirmWin_CostUserType(
        UserCost::CostType,
        {.Label = GameMain::GetTranslationFile("UI.CONFIRM_COST_USER_TYPE.COST", "<ITEM_NAME>",
                                               windows.GetName_Goods(currency)),
         .Cost = price.iCost_Value,
         .Currency = currency,
         .Explanation = Words(content)},
        {this, OnYes(std::bind_front(then, this))});
}

bool UICon_Fortune::GetCostItemCnt() const {
    const _TextData_FortuneCostInfo* cost = CurrentCost();
    // A step without a row of prices counts as paid for. Having exactly the price is enough. The
    // price depends on the locks, so the result holds only until one of them changes.
    return !cost || Game().CountToSpend(cost->iCostItem_Index) >= StonesFor(LockedCount());
}
void UICon_Fortune::TellLack() const {
    if (const _TextData_FortuneCostInfo* cost = CurrentCost())
        GameScreen::Toast(LackText(cost->iCostItem_Index, "UI.FORTUNE_INSERT.COST_CNT_ERROR"));
}

bool UICon_Fortune::GetFortuneTypeCheck() const {
    const Options* options = CurrentOptions();
    // The others are compared with the first: 3, 3, 3 match, 3, 3, 5 don't. The test against 0
    // also keeps an empty list from counting as a match, since all_of is true for it.
    const int type = options && !options->Empty() ? options->First()->iType : 0; // 0: nothing has been drawn yet
    return type != 0 && std::ranges::all_of(*options, [=](const auto& option) { return option->iType == type; });
}

// --- Drawing

void UICon_Fortune::FortuneInsert() {
    if (_bAuto) return TellAuto();
    if (!GetCostItemCnt()) return TellLack();
    // A press during the celebration is dropped, so that a quick second press doesn't draw away
    // the match. Otherwise up to two questions follow: one about losing a match, then the usual
    // one before a draw.
    if (!IsCelebrating()) AskIfAllMatch(&UICon_Fortune::AskWhetherToDraw);
}
void UICon_Fortune::AskIfAllMatch(void (UICon_Fortune::*draw)()) {
    if (!GetFortuneTypeCheck()) return (this->*draw)();
    Ask("UI.FORTUNE.TYPE_CHECK_INSERT", "UI.FORTUNE.INSERT_CHECK", "UI.FORTUNE.INSERT_CHECK_BUTTON", draw);
}

static constexpr const char* SkipKey = "ConfirmFortuneInsert";
bool UICon_Fortune::_bSkip() const {
    return UIManager::instance->IsConfirmSkipCheck(SkipKey);
}
void UICon_Fortune::AskWhetherToDraw() {
    if (_bSkip()) return SendInsert();
    const auto answer = [this](bool confirm, bool check) {
        // The bag may have changed while the question was open, so the stones are counted again.
        // After a no, or with too few stones, the wish to skip the question isn't kept either.
        if (!confirm || !GetCostItemCnt()) return;
        UIManager::instance->SetConfirmSkip(SkipKey, check);
        SendInsert();
    };
    UIManager::instance->ConfirmWin_Check({this, answer}, Words("UI.Confirm.Cost.Notice"),
                                          Words("UI.FORTUNE.CONFIRM.TRANSLATE.CONTENT"),
                                          Words("UI.FORTUNE.CONFIRM.TRANSLATE.SKIP"), Words("UI.ConFirm.Check"));
}

void UICon_Fortune::FortuneInsertProcess() {
    if (!_FortuneEffectData) return; // the window hasn't been filled yet
    // This has to come before the loop, because it puts out the effects and flashes that the loop
    // switches on.
    OptionReload();
    Game().SoundEffect("Sound_Twelve_Equip");
    const Options* options = CurrentOptions();
    if (!options) return;
    for (int i = 0; i < std::min(options->Count(), _ListItem_FortuneOption.Count()); ++i) {
        const bool isDrawn = !(*options)[i]->bLock;
        _ListItem_FortuneOption[i]->_TextEffect->SetActive(isDrawn);
        _FortuneEffectData->ActiveEffCall(isDrawn, i);
    }
    // A run begins with a locked option and locks can't change during it. A full match therefore
    // counts as found, and the run has ended before the celebration begins.
    if (_bAuto) DrawAgainOrStop(*options);
    if (GetFortuneTypeCheck()) ShowSetSuccess();
}

void UICon_Fortune::ShowSetSuccess() {
    Game().SoundEffect("Sound_Fortune_Set");
    // The effect lies outside the picture, so it takes over the scale that SizeChange gave the
    // picture.
    _SetSuccessEffect->SetLocalScale(_FortuneEffectData->Object().LocalScale());
    // While this object is on, IsCelebrating is true, and new draws, runs and locks are refused.
    _SetSuccessEffect->SetActive(true); // it ends by itself
}
bool UICon_Fortune::IsCelebrating() const {
    return _SetSuccessEffect->ActiveSelf();
}

// --- Drawing automatically, until one more option has the type of the locked ones

bool UICon_Fortune::HasFound(const Options& options) {
    // The first locked option stands for all of them; a run can't begin with locks of different
    // types. With 4 locked, a free 4 counts as found. Two free options of type 4 don't, as long as
    // neither is locked.
    const auto locked = std::ranges::find_if(options, [](const auto& option) { return option->bLock; });
    if (locked == options.end()) return false;
    return std::ranges::any_of(options,
                               [&](const auto& option) { return !option->bLock && option->iType == (*locked)->iType; });
}

bool UICon_Fortune::IsFixed(const Options& options) {
    // One confirmed option is enough to mark the whole step as fixed.
    return std::ranges::any_of(options, [](const auto& option) { return option->bConfirmed; });
}
const char* UICon_Fortune::WhyNotAuto(const Options& options) const {
    if (IsFixed(options)) return "UI.FORTUNE.FIXED";
    // The set holds each type once: two locked options of type 4 make one entry, a 4 and a 2 make
    // two.
    std::set<int> lockedTypes;
    for (const auto& option : options)
        if (option->bLock) lockedTypes.insert(option->iType);
    if (lockedTypes.empty()) return "UI.FORTUNE.LOCK_FIRST";
    if (lockedTypes.size() > 1) return "UI.FORTUNE.AUTO_START_TYPE_ERROR"; // the run would never end
    // The option that the run would look for is there, but not locked, so the first draw would lose it. If all options
    // match, the player is asked whether he wants that.
    if (HasFound(options) && !GetFortuneTypeCheck()) return "UI.FORTUNE.AUTO_START_UNLOCKED_ERROR";
    return nullptr;
}

void UICon_Fortune::FortuneAutoInsert() {
    if (_bAuto) { // the same button stops the run
        // A draw already sent can't be called back. Its answer is still shown by
        // FortuneInsertProcess, but with _bAuto false it starts no other draw.
        StopAuto();
        OptionReload();
        return FortuneSetInfo(false);
    }
    if (!GetCostItemCnt()) return TellLack();
    if (!IsCelebrating()) AskForAuto();
}

void UICon_Fortune::AskForAuto() {
    const _TextData_FortuneCostInfo* cost = CurrentCost();
    const Options* options = CurrentOptions();
    if (!cost || !options) return;
    if (const char* why = WhyNotAuto(*options)) return ToastWords(why);
    const auto* item = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(cost->iCostItem_Index);
    const std::string name = item ? item->NameInText(cost->bCostItem_BoundType) : "";
    // If all options match, a second question follows this one, and AutoInsert runs only after
    // both have been answered with yes.
    const auto answer = [this] { AskIfAllMatch(&UICon_Fortune::AutoInsert); };
    // The price named is that of one draw. It holds for every draw of the run, since no option can
    // be locked or unlocked while _bAuto is set.
    UIManager::instance->ConfirmWin_CostUserType(
        UserCost::UserType,
        {.Label = GameMain::GetTranslationFile("UI.CONFIRM_COST_USER_TYPE.USER", "<ITEM_NAME>", name),
         .Item = cost->iCostItem_Index,
         .Picture = _strCostItemIconName,
         .Explanation =
             Words("UI.FORTUNE.CONFIRM.AUTO.CONTENT") + "\n" +
             GameMain::GetTranslationFile("UI.FORTUNE.CONFIRM.AUTO.PRICE", List<std::string>{"<ITEM>", "<COUNT>"},
                                          List<std::string>{name, PiecesInText(StonesFor(LockedCount()))})},
        {this, OnYes(answer)});
}

void UICon_Fortune::AutoInsert() {
    // The questions may have been open for a while, so the stones are counted again.
    if (!GetCostItemCnt()) return;
    // This must be set before the draw is sent: the answer goes on with the run, and a missing
    // answer ends it, only while _bAuto is true.
    _bAuto = true;
    _Text_Auto->SetText(Words("UI.ConFirm.Cancel"));
    SendInsert();
}

void UICon_Fortune::StopAuto() {
    // Between two draws a routine is waiting. If it weren't stopped, it would still send its draw
    // after the run had ended.
    Stop(_InsertDelayCo);
    _bAuto = false;
    _Text_Auto->SetText(Words("UI.FORTUNE.AUTO_TRANSLATE"));
}

void UICon_Fortune::DrawAgainOrStop(const Options& options) {
    // Success is tested before the stones, so a run that finds its option with the last of them
    // reports the find. With all options locked HasFound is false, yet nothing is left to draw, so
    // that ends the run too.
    if (HasFound(options) || LockedCount() >= _ListItem_FortuneOption.Count()) {
        StopAuto();
        return ToastWords("UI.FORTUNE.AUTO_STOP_SUCCESS", true);
    }
    if (!GetCostItemCnt()) {
        StopAuto();
        TellLack();
        return ToastWords("UI.FORTUNE.AUTO_STOP_ITEM_ERROR");
    }
    // No more than one draw may be waiting, so an older wait is ended before the new one starts.
    Stop(_InsertDelayCo);
    Start(_InsertDelayCo, FortuneInsertAutoCo(KeyOfStones()));
}

Routine UICon_Fortune::FortuneInsertAutoCo(int64_t iUnique) {
    // The pause lets the player see the result and stop the run. StopAuto during this time keeps
    // the draw from being sent.
    co_await Seconds(0.5f);
    DrawWith(iUnique);
}

// --- Fixing and resetting a step

void UICon_Fortune::FortuneConfirmed() {
    // Whether the options match isn't tested here; ShowNext makes the button usable only when they
    // do. During a run the press is ignored.
    if (!_bAuto) Ask("UI.FORTUNE.CONFIRM.CONFIRMED", nullptr, nullptr, &UICon_Fortune::SendConfirm);
}

void UICon_Fortune::FortuneConfirmedProcess() {
    // The reload swaps the buttons for the reset button and clears the old flashes before the
    // effects of the fixing start.
    OptionReload();
    if (!_FortuneEffectData) return; // the window hasn't been filled yet
    _FortuneEffectData->SetConfirmEffect();
    Game().OutPoolEffect_UI("UI_EFF_Fortune_Wave", &_FortuneEffectData->Object());
    Game().SoundEffect("Sound_Fortune_Fix");
    // The fixed step may have completed a set, so the list is made anew and lights up.
    FortuneSetInfo(true);
}

void UICon_Fortune::FortuneReset() {
    // A run needn't be ruled out here: the button is shown only for a fixed step, and WhyNotAuto
    // lets no run begin on one. Without a row of prices no question appears.
    if (const _TextData_FortuneCostInfo* cost = CurrentCost())
        AskPrice("UI.FORTUNE.CONFIRM.RESET", {cost->iResetCost_Type, cost->iResetCost_Value},
                 &UICon_Fortune::SendReset);
}

void UICon_Fortune::FortuneResetProcess() {
    OptionReload();
    // An opened step may no longer count towards a set, so the sets are listed again, this time
    // without lighting them.
    FortuneSetInfo(false);
}

// --- Pages

void UICon_Fortune::FortunePresetChange(int iIndex) {
    // The active page is tested first, so pressing it during a run gives no message.
    if (iIndex == ActivePage()) return;
    if (_bAuto) return TellAuto();
    Send(FortuneAction::ChangePage, iIndex);
}

void UICon_Fortune::FortunePresetAdd(int iIndex) {
    const List<CostDataInfo>& prices = TextDataHolder::GetTextData_FortuneCostInfo().m_List_FortunePresetCost;
    // The prices are listed by page, from 0. A page without a price can't be bought.
    if (!prices.Has(iIndex)) return;
    if (_bAuto) return TellAuto();
    // SendPresetAdd takes no arguments and runs only after the yes, so the page is kept here until
    // then.
    _iPresetAddIndex = iIndex;
    AskPrice("UI.FORTUNE.CONFIRM.PRESET_ADD", prices[iIndex], &UICon_Fortune::SendPresetAdd);
}

void UICon_Fortune::FortunePresetProgress() {
    // FortuneSetInfo lights only the rows that the new page fills. The lights of the others have
    // to be put out here.
    for (const auto& row : _ListItem_FortuneSetEff) row->AllSetEffectOff();
    OptionReload();
    FortuneSetInfo(true);
}

void UICon_Fortune::FortuneOptionLockSet() {
    // One lock changes the price, the hint and whether a run can begin, so the whole step is
    // redrawn and not only the row.
    OptionReload();
}
