// The page for the money of a training centre. Buttons that the rules don't allow are hidden.
#pragma once

#include "engine/Component.h"

class Control_Training_Manage;
class Image;
class Text;
enum class CentreSetting;

class ManageCon_Storage : public Component {
public:
    void SetManage_Storage(int _Int32TID); // TID: the number of a centre
    void ClickAutoDefence();               // lets the centre pay the highest bid by itself, or no longer
    void ClickKeep();                      // puts money of the clan into the centre
    void ClickKeep_Individual();           // puts the player's own money into it
    void ClickTakeOut();                   // gives its money to the clan
    void ClickTakeOut_To_BangPaMaster();
    void ClickTakeOut_To_BangPaMembers();

    Ref<Control_Training_Manage> Control_Training_Manage_;
    Ref<Image> Image_HoldMoney_CostType, Image_PreviousAuctionWinningBid_CostType, Image_MaximumBidAmount_CostType;
    Ref<Text> Text_HoldMoney, Text_PreviousAuctionWinningBid, Text_MaximumBidAmount;
    Ref<Image> Button_Keep, Button_Keep_Individual, Button_TakeOut, Button_AutoDefence;
    Ref<SceneObject> Image_AutoDefenceCheck;
    Ref<SceneObject> _Obj_Button_To_Tranning, _Obj_Button_To_BangPaMaseter, _Obj_Button_To_BangPaStorage,
        _Obj_Button_To_BangPaStorage_Old, _Obj_Button_To_AllBangPaMembers; // some layouts lack some of these
    Ref<Text> _Text_Bottom_Explain;
    int Int32_ManageTID = 0;

    ManageCon_Storage() : Component(Steps::None) {}

private:
    void ButtonSet(); // shows the buttons that the rules allow
    void TakeOut(CentreSetting where, const char* explanation);
    void TakeOut_ConfirmRecive(CentreSetting where, int64_t amount);
    void Keep_ConfirmRecive(CentreSetting from, int64_t amount);
};
