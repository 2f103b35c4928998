// Another way to show what was drawn, with the cards laid out for a draw, a synthesis or a redraw. Whoever holds one
// opens it with ConfirmGacha; the windows of the game use UICon_Gacha.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class Animation;
class Button;
class ListItem_Gacha;
enum class FakeType : int32_t;
enum class GachaType : int32_t;
enum class GoodsType_Shop : int32_t;
enum class SummonType : int32_t;

class UICon_Confirm_Gacha : public UICon {
public:
    // Goobs is the price of another draw; -1: another use of the item that was used.
    void ConfirmGacha(Delegate_GachaReceive Receive, GachaType Type, SummonType type_2, FakeType type_3,
                      GoodsType_Shop goodsType_Shop, const List<int>& iIndex, int Goobs, int iCashindex,
                      int iBroadCast);
    void Close() override;
    void AllOpen(); // plain cards first; a second press opens the good ones
    void AnimSkip();
    void ReOpen();
    void ReOpen_Shop();
    void BoxOpenCount(); // a card has been opened

    // --- What the clips of the beginning call
    void AnimSetting();
    void AnimBoxActive();
    void IE_AnimWait();

    Ref<Button> Btn_All, Btn_Close, Btn_ReOpen_Shop, Btn_ReOpen;
    Ref<SceneObject> Go_BlockingBoard, Go_ScaleControl, go_Button_Skip;
    Ref<SceneObject> SummonCon, SynthesisCon, RedrawCon;
    List<Ref<ListItem_Gacha>> SummonGachaBox, SynthesisGachaBox, RedrawBox; // two of a synthesis stand together

protected:
    void Created() override;

private:
    List<Ref<ListItem_Gacha>>& Boxes();
    void CheckSummonType();
    std::string Beginning(FakeType fake) const;
    Routine OpenCards();
    Routine LetOpen();
    bool HasMaterials() const;
    bool IsItemUsedUp() const;
    void UsableIn(float seconds, const List<Ref<Button>>& buttons);
    Routine MakeUsable(float seconds, List<Ref<Button>> buttons);
    void DrawAgain();

    Ref<Animation> Anim_Gacha;
    Delegate_GachaReceive ReceiveGacha;
    List<int> ListResultID;
    GachaType enGacha_Type{};
    SummonType _SummonType{};
    GoodsType_Shop enGoods_Type{};
    int iBoxOpenCount = 0, iSaveGoobs = 0, iSaveIndex = 0;
    bool bCashStore = false; // the shop was open, and comes back
};
