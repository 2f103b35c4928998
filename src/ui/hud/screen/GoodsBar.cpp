// The bars with the player's money. Windows that fill the screen borrow them, so that they stay visible.
#include "ui/hud/screen/GoodsBar.h"

#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "engine/world/Renderer.h"
#include "game/Gains.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/TopLeftBlock.h"
#include "ui/older/PlayUIManager.h"

namespace {
using Cost = enum_CostType;

// In which slots of the bars a currency can be shown.
enum class Slots { None, Left, Right, Both };

// What the bars and the list of all balances show. docs/changing.md has the other places for one more kind of money.
struct ShownMoney {
    Cost Kind;
    Slots In = Slots::None;
    Ref<Text> GoodsBar::*Line = nullptr; // in the list; event coins have lines of their own
};
constexpr ShownMoney shownMoney[]{
    {Cost::Coin, Slots::Both, &GoodsBar::Text_Coin},
    {Cost::Silver, Slots::None, &GoodsBar::Text_Silver},
    {Cost::Gold, Slots::Both, &GoodsBar::Text_Gold},
    {Cost::Mileage, Slots::None, &GoodsBar::Text_Mileage},
    {Cost::Merits, Slots::Both, &GoodsBar::Text_Merits},
    {Cost::Heughyeolgong, Slots::Both, &GoodsBar::Text_Heughyeolgong},
    {Cost::BangpaCoin, Slots::Both, &GoodsBar::Text_BangPaCoin},
    {Cost::Junbul_Merits, Slots::Both, &GoodsBar::Text_JungbulCoin},
    {Cost::PetEXP, Slots::Both, &GoodsBar::Text_SuhoEXP},
    {Cost::EventCoin_1, Slots::Both},
    {Cost::EventCoin_2, Slots::Both},
    {Cost::EventCoin_3, Slots::Both},
    {Cost::TotalDia, Slots::Left},
    // These are shown only by certain windows, which then may choose any currency for the left slot.
    {Cost::AwakeCost, Slots::Right, &GoodsBar::Text_AwakeCoin},
    {Cost::Hwanghyeolgong, Slots::Right, &GoodsBar::Text_Hwanghyeolgong},
    {Cost::RelicEnergy, Slots::Right},
    {Cost::SkillExp, Slots::Right},
};

Slots SlotsFor(Cost money) {
    const auto* shown = std::ranges::find(shownMoney, money, &ShownMoney::Kind);
    return shown == std::end(shownMoney) ? Slots::None : shown->In;
}
bool Fits(Cost money, Slots slot) {
    const Slots slots = SlotsFor(money);
    return slots == slot || slots == Slots::Both;
}

std::string Balance(Cost type) {
    return PriceLook::HeldText(UIManager::instance->GetValueOfPriceType(type), type);
}
void ShowZero(const Ref<Text>& label) {
    if (!label) return;
    label->Object().SetActive(true);
    label->SetColor(Color::White);
    label->SetFontSize(24);
    label->SetText("0");
}
void Place(const Ref<SceneObject>& object, Vector2 position) {
    object->GetComponent<RectTransform>()->SetAnchoredPosition(position);
}
Vector2 PlaceOf(const Ref<SceneObject>& object) {
    return object->GetComponent<RectTransform>()->AnchoredPosition();
}
} // namespace

void GoodsBar::SetCoin() {
    ShowZero(Text_Gold); // the list of all balances shows the real amount once it is open
    SetShowCoin(_curRightCashType, _curLeftMoneyType);
    if (IsShown(objETCGoldCon)) {
        for (const ShownMoney& money : shownMoney)
            if (money.Line) WriteText(this->*money.Line, Balance(money.Kind));
        for (int i = 0; i < std::min(Text_EventCost.Count(), EventCoins); ++i)
            WriteText(Text_EventCost[i], Balance(static_cast<Cost>(static_cast<int>(Cost::EventCoin_1) + i)));
    }
}

void GoodsBar::SetShowCoin(enum_CostType right, enum_CostType left) {
    UIManager& windows = *UIManager::instance;
    _curRightCashType = right;
    _curLeftMoneyType = left;
    if (!Text_LeftCoin || !Text_RightCoin) return;
    // If a slot can't show the wanted currency, it shows its usual one. The wish is still kept in the field.
    const Cost shownRight = Fits(right, Slots::Right) ? right : Cost::Coin;
    Image_RightCoin->SetSprite(windows.GetSprite_Goods(shownRight));
    const Ref<RectTransform> place = Image_RightCoin->GetComponent<RectTransform>();
    place->SetAnchoredPosition({-48, 0});
    place->SetMeasuredSize({45, 45});
    Text_RightCoin->SetText(Balance(shownRight));

    const bool takesAny = SlotsFor(right) == Slots::Right;
    const Cost shownLeft = takesAny || Fits(left, Slots::Left) ? left : Cost::Gold;
    Image_LeftCoin->SetSprite(windows.GetSprite_Goods(shownLeft));
    Text_LeftCoin->SetText(Balance(shownLeft));
}

// --- The list of all balances

void GoodsBar::CoinInitialize() {
    const List<int>& costs = TextDataHolder::GetTextData_Define().List_EventCost_Value;
    for (int i = 0; i < std::min({EventCoins, costs.Count(), Image_EventCost.Count()}); ++i) {
        const Ref<Image>& image = Image_EventCost[i];
        ShowPart(image, false);
        const _TextData_ItemInfo_New* row =
            costs[i] != 0 ? TextDataHolder::GetTextData_ItemInfo().Find(costs[i]) : nullptr;
        if (image) ShowPart(image->Object().Parent(), row != nullptr); // without its cell the list is less high
        if (!row || !image) continue;
        if (Text_EventCostNames.Has(i)) WriteText(Text_EventCostNames[i], row->GetName(false));
        image->SetSprite(UIManager::instance->GetSprite(*row));
        image->Object().SetActive(true);
    }
}

void GoodsBar::ShowGoldIcon() {
    ShowobjETCGoldCon(!IsShown(objETCGoldCon));
}

void GoodsBar::ShowobjETCGoldCon(bool bOpen) {
    if (!objETCGoldCon) return;
    const bool changes = objETCGoldCon->ActiveSelf() != bOpen;
    if (bOpen) CoinInitialize();
    // A window that has borrowed the bars would cover the list, so the list moves into that window.
    const bool isLent = UI_SaveMode_GoldCon && UI_SaveMode_GoldCon->Parent() != GoodsConParent;
    const Ref<SceneObject> parent =
        bOpen && isLent ? UI_SaveMode_GoldCon->Parent() : Ref<SceneObject>(&Screen().Object());
    if (objETCGoldCon->Parent() != parent) {
        const Vector2 place = PlaceOf(objETCGoldCon);
        objETCGoldCon->SetParent(parent, Keep::Local);
        Place(objETCGoldCon, place);
    }
    objETCGoldCon->SetActive(bOpen);
    TurnFoldArrow(Tr_Button_EtcGold_Icon_Down, bOpen);
    if (bOpen) SetCoin();
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && changes) older->ShowOlderScreen(); // the older minimap stands where the list is
}

// --- Gains

static const int gainsShow = Gains::Coins.Add([](int64_t gain) {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->MoneyChanged(gain);
});

void GoodsBar::MoneyChanged(int64_t gain) {
    if (gain > 0 && CurrentRightCoinType() == Cost::Coin) MoneyAdd(gain);
}

void GoodsBar::MoneyAdd(int64_t value) {
    if (!Anim_MoneyUp || !Text_MoneyPlus_Anim) return;
    constexpr int Together = 2; // frames after the first gain in which others are added to it
    const bool isNew = Clock::FrameNumber() > _lastMoneyFrame + Together;
    _lastMoneyValue = isNew ? value : _lastMoneyValue + value;
    Text_MoneyPlus_Anim->SetText("+" + MoneyText(_lastMoneyValue, Cost::Coin));
    if (!isNew) return;
    _lastMoneyFrame = Clock::FrameNumber();
    Anim_MoneyUp->Object().SetActive(true);
    Anim_MoneyUp->Rewind();
    Anim_MoneyUp->Play();
}

// Called when the character's data have come. If another character was played before, its diamonds mustn't stay on the
// screen.
void GoodsBar::ReleaseCoin() {
    if (Game().rubies == 0) ShowZero(Text_LeftCoin);
}

void GoodsBar::SuhoCoinActive() {
    ShowPart(SuhoCoinIcon, TextDataHolder::GetTextData_Define().ShowsPart("SuhoFuntion"));
}
static const int guardianCoinBegins = OnFirstMap([](BaseScreenUI& screen) { screen.SuhoCoinActive(); });

// --- Lending the bars

// This ends the animation of a gain and hides a window's own coin.
void GoodsBar::MoveMoney(const Ref<SceneObject>& parent, Vector2 place) {
    ShowobjETCGoldCon(false);
    UI_SaveMode_GoldCon->SetParent(parent, Keep::Local);
    Place(UI_SaveMode_GoldCon, place);
    UI_SaveMode_GoldCon->SetLocalScale(Vector3::One);
    if (Anim_MoneyUp) Anim_MoneyUp->Stop();
    ShowPart(Anim_MoneyUp, false);
    ShowPart(_SpecialCoinCon, false);
}

void GoodsBar::MoveFace(const Ref<SceneObject>& parent, float left) {
    UI_SaveMode_TopUI_LeftCon->SetParent(parent, Keep::Local);
    Place(UI_SaveMode_TopUI_LeftCon, {left, 0});
    UI_SaveMode_TopUI_LeftCon->SetLocalScale(Vector3::One);
    // The face can only be pressed on the main screen. Elsewhere, the window that it opens would lie below the one that
    // shows it.
    if (CharInfoBtn) {
        CharInfoBtn->SetInteractable(parent == TopUI_Left_SaveModeParent);
        CharInfoBtn->SetWhyDead(Words(Game().SaveModeCheck ? "UI.SAVEMODE.SLIDE" : "UI.UICon.Item.Detail.Held"));
    }
    SetPotionEffectLayer(parent);
}

void GoodsBar::TakeGoodsCon(const Ref<SceneObject>& parent) {
    constexpr float Edge = 14, Lower = 24; // distances of the bars from the edge of the title and below its top
    if (!UI_SaveMode_GoldCon || !UI_SaveMode_TopUI_LeftCon) return;
    MoveMoney(parent, {-Edge, -Lower});
    MoveFace(parent, Edge);
    // The bars lie behind the page, so that whatever darkens the page darkens them, too.
    if (const Ref<SceneObject> page = parent->FindChild("Inside"))
        for (const Ref<SceneObject>& bar : {UI_SaveMode_GoldCon, UI_SaveMode_TopUI_LeftCon})
            bar->SetSiblingIndex(page->SiblingIndex());
}

void GoodsBar::MoveBars(const Ref<SceneObject>& money, const Ref<SceneObject>& face) {
    if (!UI_SaveMode_GoldCon || !UI_SaveMode_TopUI_LeftCon) return;
    MoveMoney(money, {0, 0});
    MoveFace(face, 0);
}
void GoodsBar::GiveBackGoodsCon() {
    if (UI_SaveMode_GoldCon) MoveMoney(GoodsConParent, {0, 0});
    TopLeftBlock::Return();
}

// The canvas around the object; null if there is none.
static Ref<SceneObject> GetParentCanvas(const Ref<SceneObject>& object) {
    const Ref<SceneObject> parent = object ? object->Parent() : nullptr;
    const Ref<Canvas> canvas = parent ? parent->GetComponentInParent<Canvas>() : nullptr;
    return canvas ? Ref<SceneObject>(&canvas->Object()) : nullptr;
}
static void ChangeLayer(const Ref<SceneObject>& effect, const SceneObject& canvas) {
    effect->SetLayerOfAll(canvas.Layer);
}
static void ChangeSortingLayer(const Ref<SceneObject>& effect, const std::string& layer) {
    for (int i = 0; i < effect->ChildCount(); ++i)
        for (const Ref<Renderer>& renderer : effect->Child(i)->GetComponentsInChildren<Renderer>(true))
            renderer->SortingLayer = layer;
}
void GoodsBar::SetPotionEffectLayer(const Ref<SceneObject>& ParentTr) {
    const Ref<SceneObject> canvas = GetParentCanvas(ParentTr);
    if (!canvas) return;
    for (const Ref<SceneObject>& effect : {Screen().objHPAutoEff, Screen().objMPAutoEff}) {
        if (!effect) continue;
        ChangeLayer(effect, *canvas);
        ChangeSortingLayer(effect, canvas->GetComponent<Canvas>()->SortingLayer());
    }
}
