// The list of all training centres. A press opens the details of a centre, and from there the player can go to it.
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
    void Close() override;    // also asks for a new list if an auction has ended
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
    // Lists the centres by grade, the best first. There is no other order: _Int32SortType only says which heading is
    // lit, and a press on it lists them anew.
    void ListSort(int _Int32SortType);
    void ListUpdate();                         // asks for a new list if something has changed
    void ClickDetail(int _Int32TID);           // asks for the details of this centre
    void MarkChosen();                         // marks the centre whose details are shown beside the list
    void ShowOwnBid(int _Int32TID, bool bids); // whether the player's clan bids for this centre

    // --- The server has answered
    void GetListResult();
    void GetDetailResult(int _Int32TID);

    List<Ref<::ListItem_TrainingCenter>> ListItem_TrainingCenter;
    List<Ref<Image>> Image_Sort;
    Ref<::Control_Training_Detail> Control_Training_Detail;
    bool Boolean_ListUpdate = false;    // an auction has changed, so a new list is needed
    float Single_ListDataTimeTurm = 30; // seconds after which a list is out of date

private:
    void GetList();                // shows the list that is known, or asks for a new one if that is out of date
    float Single_ListDataTime = 0; // when that is, in real time
    int Int32_CurSort = 0;
};
Ref<UICon_Training_List> OpenTrainingList(); // null while the window is closed
