#include "ui/draws/UICon_Confirm_Gacha.h"

#include "boot/SceneProcess.h"
#include "engine/Audio.h"
#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/ui/Button.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/NetworkProcess.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/draws/Drawn.h"
#include "ui/draws/ListItem_Gacha.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SynthesisCon_Interface.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/UICon_CashShop.h"

COMPONENT(UICon_Confirm_Gacha, UICon,
          FIELDS(Btn_All, Btn_Close, Btn_ReOpen_Shop, Btn_ReOpen, Go_BlockingBoard, Go_ScaleControl, go_Button_Skip,
                 SummonCon, SynthesisCon, RedrawCon, SummonGachaBox, SynthesisGachaBox, RedrawBox),
          ACTIONS(AllOpen, AnimSkip, ReOpen, ReOpen_Shop, AnimSetting, AnimBoxActive, IE_AnimWait))

void UICon_Confirm_Gacha::Created() {
    Anim_Gacha = Object().AddComponent<Animation>(); // its clips call this window
}

void UICon_Confirm_Gacha::ConfirmGacha(Delegate_GachaReceive Receive, GachaType Type, SummonType type_2,
                                       FakeType type_3, GoodsType_Shop goodsType_Shop, const List<int>& iIndex,
                                       int Goobs, int iCashindex, int) {
    const auto shop = Opened<UICon_CashShop>(enum_UICon::UICon_CashShop);
    bCashStore = shop != nullptr;
    ShowPart(shop, false);
    UICon::Open();
    ShowPart(go_Button_Skip, true);
    if (const auto& music = Game().audioSource) music->Pause();
    ListResultID.Clear();
    for (int i = 0; i < iIndex.Count(); ++i) {
        if (iIndex[i] != 0)
            ListResultID.Add(iIndex[i]);
        else
            SceneProcess::SetLog(fmt::format(
                "GachaType  {}   {}{}", ToInt(Type), i,
                GameMain::GetAutoTranslate("UICon_Confirm_Gacha.ConfirmGacha.201.101", "번째 인덱스의 값이 0입니다.")));
    }
    iSaveGoobs = Goobs;
    iSaveIndex = iCashindex;
    enGoods_Type = goodsType_Shop;
    enGacha_Type = Type;
    _SummonType = type_2;
    iBoxOpenCount = 0;
    ShowPart(Go_ScaleControl, false);
    CheckSummonType();
    Anim_Gacha->Speed = 1;
    Anim_Gacha->Play(Beginning(type_3));
    if (Receive) ReceiveGacha = std::move(Receive);
}

// --- The cards

List<Ref<ListItem_Gacha>>& UICon_Confirm_Gacha::Boxes() {
    return _SummonType == SummonType::Summon      ? SummonGachaBox
           : _SummonType == SummonType::Synthesis ? SynthesisGachaBox
                                                  : RedrawBox;
}
// A few results of a synthesis take one place of each pair.
void UICon_Confirm_Gacha::CheckSummonType() {
    for (const auto& box : Boxes()) {
        box->Clear();
        box->Button_RayCaster_Enable(false);
    }
    ShowPart(SummonCon, _SummonType == SummonType::Summon);
    ShowPart(SynthesisCon, _SummonType == SummonType::Synthesis);
    ShowPart(RedrawCon, _SummonType == SummonType::Redraw);
    constexpr int Pairs = 5;
    const int step = _SummonType == SummonType::Synthesis && ListResultID.Count() <= Pairs ? 2 : 1;
    for (int i = 0; i < ListResultID.Count() && Boxes().Has(i * step); ++i)
        Boxes()[i * step]->Show(enGacha_Type, ListResultID[i]);
    for (const Ref<Button>& button : {Btn_Close, Btn_ReOpen, Btn_ReOpen_Shop}) ShowPart(button, false);
    ShowPart(Btn_All, true);
    Btn_All->SetInteractable(false);
}
// It promises as much as the best result, or nothing although there is something good.
std::string UICon_Confirm_Gacha::Beginning(FakeType fake) const {
    int best = 0;
    if (enGacha_Type != GachaType::ITEM)
        for (int index : ListResultID) best = std::max(best, Drawn::GradeOf(enGacha_Type, index));
    const bool feigns =
        best == 3 && fake == FakeType::Yes && _SummonType != SummonType::Redraw && Random::Range(0, 100) <= 10;
    return best < 3 || best > 5 || feigns ? "GachaAni_Fail" : fmt::format("GachaAni_{}_grade_Ani", best - 1);
}
void UICon_Confirm_Gacha::AnimSetting() {
    ShowPart(Go_BlockingBoard, true);
}
void UICon_Confirm_Gacha::AnimBoxActive() {
    ShowPart(Go_ScaleControl, true);
}
void UICon_Confirm_Gacha::IE_AnimWait() {
    Start(LetOpen());
}
Routine UICon_Confirm_Gacha::LetOpen() {
    ShowPart(Go_BlockingBoard, false);
    co_await Seconds(0.7f);
    Btn_All->SetInteractable(true);
    for (const auto& box : Boxes()) box->Button_RayCaster_Enable(true);
    ShowPart(go_Button_Skip, false);
}
void UICon_Confirm_Gacha::AnimSkip() {
    Anim_Gacha->Speed = 1000;
}

void UICon_Confirm_Gacha::AllOpen() {
    Btn_All->SetInteractable(false);
    Start(OpenCards());
}
Routine UICon_Confirm_Gacha::OpenCards() {
    const auto isClosed = [](const Ref<ListItem_Gacha>& box) { return box->IsUsed() && !box->IsOpen(); };
    const List<Ref<ListItem_Gacha>> boxes = Boxes();
    const bool onlyGood = std::none_of(boxes.begin(), boxes.end(), [&](const auto& box) {
        return isClosed(box) && box->Grade() < ListItem_Gacha::Good;
    });
    for (int i = 0; i < boxes.Count(); ++i) {
        const bool isGood = boxes[i]->Grade() >= ListItem_Gacha::Good;
        if (!isClosed(boxes[i]) || isGood != onlyGood) continue;
        co_await Seconds(isGood ? 0.5f : 0.04f);
        boxes[i]->OnBoxClick(isGood);
    }
    Btn_All->SetInteractable(true);
}

// --- Afterwards

bool UICon_Confirm_Gacha::HasMaterials() const {
    SynthesisCon_Interface* panel = SynthesisCon_Interface::Of(UICon_Gacha::SynthesisWindowOf(enGacha_Type));
    if (panel && !panel->CheckListCnt()) panel->ResetSynthesisList();
    return panel && panel->CheckListCnt();
}
bool UICon_Confirm_Gacha::IsItemUsedUp() const {
    return iSaveGoobs == PaidWithItem && Game().isaveSummonindex == 0;
}
void UICon_Confirm_Gacha::BoxOpenCount() {
    if (++iBoxOpenCount < ListResultID.Count()) return;
    iBoxOpenCount = 0;
    ShowPart(Btn_All, false);
    if (_SummonType == SummonType::Synthesis && HasMaterials()) {
        ShowPart(Btn_ReOpen, true);
        return UsableIn(1, {Btn_ReOpen});
    }
    bool& offersAnother = TextDataHolder::GetTextData_CashShop().bRetryCheck;
    const bool isOffered = _SummonType == SummonType::Redraw || std::exchange(offersAnother, true);
    const bool isRepeated =
        _SummonType == SummonType::Redraw ? iSaveGoobs == PaidWithItem : _SummonType == SummonType::Summon;
    ShowPart(Btn_ReOpen_Shop, isOffered && isRepeated && !IsItemUsedUp());
    ShowPart(Btn_Close, true);
    UsableIn(1.5f, {Btn_Close, Btn_ReOpen_Shop});
}
void UICon_Confirm_Gacha::UsableIn(float seconds, const List<Ref<Button>>& buttons) {
    for (const Ref<Button>& button : buttons) button->SetInteractable(false);
    Start(MakeUsable(seconds, buttons));
}
Routine UICon_Confirm_Gacha::MakeUsable(float seconds, List<Ref<Button>> buttons) {
    co_await Seconds(seconds);
    for (const Ref<Button>& button : buttons) button->SetInteractable(true);
}

void UICon_Confirm_Gacha::ReOpen() {
    if (const Delegate_GachaReceive call = ReceiveGacha) call();
}
void UICon_Confirm_Gacha::ReOpen_Shop() {
    const auto text = [](const char* key) { return GameMain::GetTranslationFile(key); };
    const GameMain& game = Game();
    UIManager& windows = *UIManager::instance;
    const auto answer = [this](bool confirm) {
        if (confirm) DrawAgain();
    };
    if (iSaveGoobs == PaidWithItem) {
        const auto item = game.inventoryItems_New.Get(game.isaveSummonUnique);
        if (item)
            windows.Confirm_Win_ItemCheck(answer, item, item->qtx, text("UI.GACHA.RETRY.ASK.2"),
                                          text("UI.GachaResult.Retry"), text("UI.ConFirm.Cancel"),
                                          text("UI.ConFirm.Check"), false);
        return;
    }
    const auto ask = [&](const char* held, int64_t amount, enum_CostType kind) {
        windows.ConfirmWin_Cost(text("UI.GachaResult.Retry"), int64_t{iSaveGoobs}, text(held), amount, answer,
                                text("UI.GACHA.RETRY.ASK.1"), kind, enum_CostType::Coin);
    };
    if (enGoods_Type == GoodsType_Shop::Coin) ask("UI.BASIC.CURCOIN", game.money, enum_CostType::Coin);
    if (enGoods_Type == GoodsType_Shop::Gold) ask("UI.BASIC.CURGOLD", game.TotalDia(), enum_CostType::Gold);
    if (enGoods_Type == GoodsType_Shop::Silver) ask("UI.BASIC.CURSILVER", game.freeDia, enum_CostType::Silver);
}
void UICon_Confirm_Gacha::DrawAgain() {
    const GameMain& game = Game();
    UICon::Close();
    if (iSaveGoobs == PaidWithItem)
        return game.networkProcess->SendItemUse_New(game.isaveSummonindex, game.isaveSummonUnique,
                                                    game.bSaveSummonBoundType, 1, 1);
    ShowPart(UIManager::instance->Find<UICon_CashShop>(enum_UICon::UICon_CashShop), true);
    if (enGacha_Type <= GachaType::TRANSFORM || enGacha_Type == GachaType::GEM || enGacha_Type == GachaType::Emblem)
        game.networkMain->BuyCashShop(iSaveIndex, 1, 0);
}

void UICon_Confirm_Gacha::Close() {
    if (const auto& music = Game().audioSource) music->Resume();
    static const std::map<GachaType, int> lists{
        {GachaType::MAPAE, 1}, {GachaType::SUHO, 2}, {GachaType::ZODIAC, 3}, {GachaType::TRANSFORM, 4}};
    if (const auto list = lists.find(enGacha_Type);
        _SummonType == SummonType::Redraw && iSaveGoobs != PaidWithItem && list != lists.end())
        Game().networkMain->SendRedrawList(list->second, 0);
    UICon::Close();
    const auto shop = UIManager::instance->Find<UICon_CashShop>(enum_UICon::UICon_CashShop);
    if (!std::exchange(bCashStore, false) || !shop) return;
    ShowPart(shop, true);
    shop->ClickSubTab(shop->subtab);
    ShowPart(shop->Control_GoodsDetail, false);
}
