// The player's money on the main screen: the left slot shows diamonds, the right one coins, and a list below it all
// balances. Windows that fill the screen borrow these bars and may show other currencies in them.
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
    static constexpr int EventCoins = 3; // the most kinds of event coins at a time

    void SetCoin(); // writes the balances anew
    // A currency that doesn't fit into its slot is replaced: at the right by coins, at the left by gold.
    void SetShowCoin(enum_CostType right, enum_CostType left);
    enum_CostType CurrentRightCoinType() const { return _curRightCashType; }
    void CoinInitialize();              // writes the names of the present event coins into the list
    void ShowGoldIcon();                // opens the list of all balances, or closes it
    void ShowobjETCGoldCon(bool bOpen); // opens the list if bOpen is true, or else closes it
    void MoneyChanged(int64_t gain);    // called when the player's coins have changed by `gain`
    void MoneyAdd(int64_t value);       // shows a gain; gains within a few frames are added up
    void ReleaseCoin();                 // if the player has no bought diamonds left, the left slot shows 0
    void SuhoCoinActive();              // shows a guardian's coin if the define table says so
    void TakeGoodsCon(const Ref<SceneObject>& parent); // moves the bars into a window
    void GiveBackGoodsCon();
    void MoveBars(const Ref<SceneObject>& money, const Ref<SceneObject>& face); // to parents of their own size
    // Moves the block with the face and the life. `left` is its distance from the parent's left edge. Others borrow it
    // by TopLeftBlock.
    void MoveFace(const Ref<SceneObject>& parent, float left);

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
    int _lastMoneyFrame = 0; // the frame in which the present gain began, and the gain so far
    int64_t _lastMoneyValue = 0;
    // The bars that windows borrow, and the parents to which they return.
    Ref<SceneObject> GoodsConParent, UI_SaveMode_GoldCon, TopUI_Left_SaveModeParent, UI_SaveMode_TopUI_LeftCon,
        BotUI_Left_SaveModeParent, UI_SaveMode_BotUI_LeftCon;
    Ref<Button> CharInfoBtn;

private:
    // The effects of the potion buttons are drawn on the layer of that window.
    void SetPotionEffectLayer(const Ref<SceneObject>& ParentTr);
    void MoveMoney(const Ref<SceneObject>& parent, Vector2 place);
};
