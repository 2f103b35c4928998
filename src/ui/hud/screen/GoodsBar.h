// Money: a slot for diamonds at the left, one for coins at the right with a list of all balances below. Full windows
// borrow the bars, and may show other currencies in both.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "protocol/enums/Hud.h"
#include "ui/hud/screen/ScreenPart.h"

class Animation;
class Button;
class Image;
class SceneObject;
class Text;

class GoodsBar : public ScreenPart {
public:
    static constexpr int EventCoins = 3; // so many kinds at a time

    void SetCoin(); // writes the balances anew
    void SetShowCoin(enum_CostType right, enum_CostType left);
    enum_CostType CurrentRightCoinType() const { return _curRightCashType; }
    void CoinInitialize();                             // names the coins of the present events
    void ShowGoldIcon();                               // the list of all balances: opens it, or closes it
    void ShowobjETCGoldCon(bool bOpen);                // the same as told
    void MoneyChanged(int64_t gain);                   // the player's coins
    void MoneyAdd(int64_t value);                      // gains of neighbouring frames are shown as one
    void ReleaseCoin();                                // shows 0 at the left when no bought diamonds are left
    void SuhoCoinActive();                             // shows a coin's icon where designers want it
    void TakeGoodsCon(const Ref<SceneObject>& parent); // a window borrows the bars
    void GiveBackGoodsCon();
    void SetPotionEffectLayer(const Ref<SceneObject>& ParentTr); // none: its own place

    Ref<Image> Image_LeftCoin, Image_RightCoin, Image_SpecialCoin;
    Ref<Text> Text_LeftCoin, Text_RightCoin, Text_SpecialCoin, Text_MoneyPlus_Anim;
    Ref<SceneObject> _SpecialCoinCon, objETCGoldCon, Tr_Button_EtcGold_Icon_Down;
    Ref<Animation> Anim_MoneyUp;
    List<Ref<Image>> Image_EventCost;
    List<Ref<Text>> Text_EventCostNames, Text_EventCost;
    Ref<SceneObject> SuhoCoinIcon;
    Ref<Text> Text_Coin, Text_Silver, Text_Gold, Text_Mileage, Text_Merits, Text_Heughyeolgong, Text_BangPaCoin,
        Text_JungbulCoin, Text_AwakeCoin, Text_SuhoEXP, Text_Hwanghyeolgong;
    enum_CostType _curLeftMoneyType = enum_CostType::TotalDia, _curRightCashType = enum_CostType::Coin;
    int _lastMoneyFrame = 0; // in which the gain that is shown began, and what it is by now
    int64_t _lastMoneyValue = 0;
    // What windows borrow, and where it stands otherwise.
    Ref<SceneObject> GoodsConParent, UI_SaveMode_GoldCon, TopUI_Left_SaveModeParent, UI_SaveMode_TopUI_LeftCon,
        BotUI_Left_SaveModeParent, UI_SaveMode_BotUI_LeftCon;
    Ref<Button> CharInfoBtn;

private:
    void PlaceBars(Vector2 left, Vector2 right);
};
