// The list of all training centres. One that is pressed opens its details, from which the player can go there.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Control_Training_Auction;
class Image;
class Text;
class TrainingCentreView;
class _Data_TrainingCenterList;

class ListItem_TrainingCenter : public ListItem {
public:
    void Show(const _Data_TrainingCenterList& centre);
    void ClickDetail();

    Ref<SceneObject> Image_TrainingCenter_Inuse, Selected;
    Ref<Image> Image_TrainingCenter_Scale, Image_TrainingCenter_OwnerBangPa_Mark, Image_TrainingCenter_CostType;
    Ref<Text> Text_TrainingCenter_Name, Text_TrainingCenter_OwnerBangPa_Name, Text_TrainingCenter_Grade,
        Text_TrainingCenter_Cost, Text_TrainingCenter_AuctionState;
};

class Control_Training_Detail : public UICon {
public:
    using UICon::Open;
    void Open(int _Int32TID); // TID: the number of a centre
    void Close() override;    // the list is asked for anew when an auction has ended
    void ClickWarp();
    void ClickAuctionInfo();
    void GetAuctionInfoResult(int _Int32TID);

    Ref<::Control_Training_Auction> Control_Training_Auction;
    Ref<TrainingCentreView> Centre;
    Ref<Text> Text_TrainingCenter_Intro, Text_TrainingCenter_AuctionState, Text_TrainingCenter_AuctionTime;
    int Int32_DetailTID = 0;

private:
    void ConfirmRecive_Warp();
};

class UICon_Training_List : public UICon {
public:
    void Open() override;
    void ListSort(int _Int32SortType); // the best ones first, whichever button is lit
    void ListUpdate();                 // asks anew if something has changed
    void ClickDetail(int _Int32TID);
    void MarkChosen(); // the centre whose details stand beside the list
    void ShowOwnBid(int _Int32TID, bool bids);

    // --- The server has answered
    void GetListResult();
    void GetDetailResult(int _Int32TID);

    List<Ref<::ListItem_TrainingCenter>> ListItem_TrainingCenter;
    List<Ref<Image>> Image_Sort;
    Ref<::Control_Training_Detail> Control_Training_Detail;
    bool Boolean_ListUpdate = false;    // an auction has changed: it is asked for anew
    float Single_ListDataTimeTurm = 30; // for so many seconds a list is good

private:
    void GetList();
    float Single_ListDataTime = 0; // until then
    int Int32_CurSort = 0;
};
Ref<UICon_Training_List> OpenTrainingList(); // none while it is closed
