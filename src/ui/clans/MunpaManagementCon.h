// The page of the clan's window for its leaders. It has tabs for the stations, for players who want to join, and for
// the castles.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class Control_MunpaMarkChange;
class Image;
class InfinitScroll;
class ListItem_MunpaCastle;
class ListItem_MunpaJoinRequest;
class StationCon;
class Text;
class UICon_ConfirmWin_Input;
struct CastleInfoData;

// A player who wants to join the clan.
struct MunpaRequestData {
    uint32_t uCUnique = 0;
    int lv = 0;
    int job = 0, mSex = 0; // a PCJob and a PCSex
    std::string name, msg; // msg: his words to the clan
};

class MunpaManagementCon : public UICon {
public:
    void Open() override;
    enum SubTab { Stations, Management, Castles };
    void ClickSubTab(SubTab tab);
    void MarkUpdate();                   // shows the clan's present mark
    void BadgeUpdate(int type, bool on); // shows or hides the red dot of a tab; type: a SubTab

    // --- Who wants to join
    void SetMunpaRequestListData(std::span<const MunpaRequestList> _List);
    void CallMunpaRequestList(); // asks the server for the list again
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Decide(const ListItem_MunpaJoinRequest& row, bool approves); // lets the player in, or turns him down
    void RequestResult(int iResult); // that has happened; iResult: ClanAction::Approve or ClanAction::Reject
    // A player has a new name: updates his row if he wants to join the clan.
    void RenameApplicant(uint32_t unique, const std::string& name);

    // --- The clan's name and mark
    void ClickChangeMark();
    void ClickChangeName();
    void ChangeName_ConfirmRecive(); // checks the name that was typed into the dialog
    void RenamingAnswered(int step); // step: the value of ClanRenaming that the server has finished
    void ChangeNameResult();         // the name is free: asks whether the clan shall pay for it

    // --- Castles
    void SetListItemCastle(); // shows all castles, and the details of the chosen one
    void ClickCastle(int iCastleIndex);
    void ClickCastleTariff();
    void ClickCastleDistribution();

    Ref<::StationCon> StationCon;
    Ref<SceneObject> ManagementCon, CastleCon, Obj_ManageSubTab;
    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> Obj_SubTabSelected, _SubTab_Badge;
    Ref<Text> Text_MunpaName;
    Ref<Image> Img_MunpaMark, Img_MunpaMarkBg;
    Ref<SceneObject> Obj_NameChangeBtn, Obj_MarkChangeBtn;
    Ref<Control_MunpaMarkChange> control_MunpaMark;
    Ref<UICon_ConfirmWin_Input> NameChangeInput;
    Ref<Text> Text_NamePrice; // the price, beside the dialog's field
    Ref<InfinitScroll> _InfinitScroll;
    Ref<SceneObject> Obj_NoneList;

    // The server's castle, then the castle that all servers fight for.
    List<Ref<ListItem_MunpaCastle>> _List_MunpaCastle;
    Ref<SceneObject> _SelectCastle;
    Ref<Text> _Text_CastleName, _Text_CastleDay, _Text_MunpaT, _Text_Munpa, _Text_MunpaMasterT, _Text_Master,
        _Text_TariffT, _Text_TariffDia, _Text_TariffGold, Text_NoTariffGold, _Text_Cumulative, _Text_CumulativeDia,
        _Text_CumulativeGold, _Text_UseDia, _Text_UseGold;
    Ref<Image> _Image_CastleMunpaMarkIn, _Image_CastleMunpaMarkOut;
    Ref<Image> Button_Tariff; // dark when another clan holds the castle

private:
    void ShowRequests();
    void SetCastleInfoData(const CastleInfoData& CastleData);
    void OnClickConfirm(bool bConfirm); // whether the clan pays for its new name

    Dictionary<uint32_t, MunpaRequestData> dicMunpaRequestData;
    std::string changeName; // the new name that the player has typed
    int _iCastleIndex = 0;  // the chosen castle
};
