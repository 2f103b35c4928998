// The page of the clan's window for those who lead it: the stations, who wants to join, and the castles.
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

struct MunpaRequestData {
    uint32_t uCUnique = 0;
    int lv = 0, iPcindex = 0, job = 0, mSex = 0;
    std::string name, msg;
};

class MunpaManagementCon : public UICon {
public:
    void Open() override;
    enum SubTab { Stations, Management, Castles };
    void ClickSubTab(SubTab tab);
    void MarkUpdate();                   // as the page about the clan shows it
    void BadgeUpdate(int type, bool on); // the dot of a SubTab

    // --- Who wants to join
    void SetMunpaRequestListData(std::span<const MunpaRequestList> _List);
    void CallMunpaRequestList(); // asks for them anew
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Decide(const ListItem_MunpaJoinRequest& row, bool approves);
    void RequestResult(int iResult);                                // ClanAction: Approve or Reject
    void RenameApplicant(uint32_t unique, const std::string& name); // has another name, if he is one

    // --- The clan's name and mark
    void ClickChangeMark();
    void ClickChangeName();
    void ChangeName_ConfirmRecive(); // the name in the dialog's field
    void RenamingAnswered(int step); // a ClanRenaming that is done
    void ChangeNameResult();         // the clan can have the name; asks whether to pay for it

    // --- Castles
    void SetListItemCastle(); // and what is told of the chosen one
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
    Ref<Text> Text_NamePrice; // beside it
    Ref<InfinitScroll> _InfinitScroll;
    Ref<SceneObject> Obj_NoneList;

    List<Ref<ListItem_MunpaCastle>> _List_MunpaCastle; // the server's, and that of the world server
    Ref<SceneObject> _SelectCastle;
    Ref<Text> _Text_CastleName, _Text_CastleDay, _Text_MunpaT, _Text_Munpa, _Text_MunpaMasterT, _Text_Master,
        _Text_TariffT, _Text_TariffDia, _Text_TariffGold, Text_NoTariffGold, _Text_Cumulative, _Text_CumulativeDia,
        _Text_CumulativeGold, _Text_UseDia, _Text_UseGold;
    Ref<Image> _Image_CastleMunpaMarkIn, _Image_CastleMunpaMarkOut;
    Ref<Image> Button_Tariff, Button_Distribution; // dead for another clan's castle

private:
    void ShowRequests();
    void SetCastleInfoData(const CastleInfoData& CastleData);
    void OnClickConfirm(bool bConfirm);

    Dictionary<uint32_t, MunpaRequestData> dicMunpaRequestData;
    std::string changeName;
    int _iCastleIndex = 0; // the chosen one
};
