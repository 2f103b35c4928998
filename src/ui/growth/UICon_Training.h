// Training centres: the list with its details and auctions, the centre that the player has come to, and the time that
// is left in it.
#pragma once

#include "ui/framework/UICon.h"

// --- The list

class Control_Training_Auction : public UICon {};

class Control_Training_Detail : public UICon {
public:
    void ClickAuctionInfo(); // asks for the auction anew
    void GetAuctionInfoResult(int _Int32TID);

    Ref<::Control_Training_Auction> Control_Training_Auction;
};

class UICon_Training_List : public UICon {
public:
    void GetListResult();
    void GetDetailResult(int _Int32TID);

    Ref<::Control_Training_Detail> Control_Training_Detail;
};

// --- One centre

class ManageCon_Use : public Component {
public:
    void IntroResultFail(); // the own words about the centre were refused
};

class Control_Training_Manage : public UICon {
public:
    void ManageInfoUpdate(); // asks for the details anew

    Ref<::ManageCon_Use> ManageCon_Use;
};

class UICon_Training_Enter : public UICon {
public:
    void GetDataResult(int _Int32TID);

    Ref<::Control_Training_Manage> Control_Training_Manage;
};

// --- On the main screen

class BSUI_TrainingInfo : public Component {
public:
    void MapCheck(); // shows itself while a centre is in use
    void TimeOff();
};
