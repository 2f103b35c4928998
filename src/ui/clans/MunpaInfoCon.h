// The page of the clan's window about the own clan: who it is, its notice, money, history and relations to others.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/clans/MunpaData.h"
#include "ui/framework/UICon.h"

#include <span>

class Control_Attendance;
class Control_Boon;
class Control_Donation;
class Control_History;
class Control_Management;
class Image;
class InfinitScroll;
class InputField;
class ListItem_Munpa_WeeklyRank;
class Text;

class MunpaInfoCon : public UICon {
public:
    void Open() override;

    // --- Answers of the server
    void MunpaInfoResult(const SP_Munpa_Info& info);
    void AttendanceResult();
    void DonateResult();
    void MunpaNoticeModifyResult();
    void HistoryResult(std::span<const MunpaLog> log, std::span<const stMunpaKillList> killLog);
    void MunpaMarkUpdate(const SP_MUNPA_SYMBOL_CHANGE& mark);
    void GoobsUpdate(); // the clan's money has changed
    void SetWeeklyRankList();
    void RenameMaster(const std::string& from, const std::string& to); // if that is his name
    void RenameClan(const std::string& name);

    // --- Buttons (MunpaInfoCon_Buttons.cpp)
    void ClickAttendance();
    void ClickDonate();
    void ClickNotificationChange(); // opens the field for another notice
    void ClickNoticeClose();
    void MupaNoticeChange();   // something was typed there: counts the letters
    void Modify_MunpaNotice(); // sends it
    void ClickHistory();
    void ClickBoon();
    void ClickManagement();   // who may join, and the introduction
    bool KeepsMaster() const; // he can only dissolve the clan once he is alone
    void ClickBreakUp();      // leaves the clan; its master dissolves it

    // --- Allies and enemies
    enum RelationTab { Enemies, Allies, Proposals };
    void ClickAllianceTab(RelationTab tab);
    void UpdateAllianceTab(); // the list stays where it stands
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickAlliance(); // another one
    void Alliance_ConfirmRecive(const std::string& name);
    void Enemy_ConfirmRecive(const std::string& name);
    void ClickAllianceListItemBtn(uint32_t unique, bool ok);

    MunpaData MyMunpaData;
    int iMunpaJoinMethod = 0; // a ClanJoining
    int iMunpaRecruit = 0;    // 1: nobody can join now
    int iRemainDonateCnt = 0;
    float fInfoCheckTime = 0; // game time until which the information counts as new

    Ref<SceneObject> MunpaInfoUICon; // everything that waits for the first answer
    Ref<Image> Image_Info_Mark, Image_Info_MarkBg;
    Ref<Text> Text_Info_MunpaName, Text_Info_MasterName, Text_Info_Lv, Text_Info_Exp;
    Ref<Image> Image_Info_ExpFillAmount, Button_BreakUp;
    Ref<Text> Text_Info_MemberCnt, Text_Info_Rank, Text_Info_Gold, Text_Info_Coin, Text_Info_Station,
        Text_Info_StationDate, Text_Info_Attendance, Text_Info_Intro, Text_Info_Notice, Text_NoNotice;
    Ref<SceneObject> Btn_Modify, Btn_Settings; // for leaders
    Ref<SceneObject> Control_ChangeNoticeCon;
    Ref<InputField> InputField_Notice;
    Ref<Text> _Text_NoticeOver, Text_Button_BreakUp;
    List<Ref<::ListItem_Munpa_WeeklyRank>> ListItem_Munpa_WeeklyRank;
    Ref<SceneObject> _Obj_WeeklyRank_None, _obj_Badge_Parent_Alliance;
    List<Ref<Text>> Text_AllianceTab;
    List<Ref<SceneObject>> Obj_AllianceTabSelected;
    Ref<InfinitScroll> _InfinitScroll;
    Ref<SceneObject> _Obj_Munpa_Aliiance_None;
    Ref<Text> Text_Info_AllianceCnt;
    Ref<Image> Button_Alliance;
    Ref<Text> Text_Info_Alliance; // on that button
    Ref<::Control_Management> Control_Management;
    Ref<::Control_Donation> Control_Donation;
    Ref<::Control_Attendance> Control_Attendance;
    Ref<::Control_Boon> Control_Boon;
    Ref<::Control_History> Control_History;

protected:
    void Disabled() override;

private:
    void ShowClan(const SP_Munpa_Info& info);
    void ShowExp(int needed);
    void ShowStation(uint32_t until);
    void ShowAttendance();
    void Attend();
    void ShowNotice(const std::string& notice);
    void ShowRelations();
    void SetWeeklyRank();

    RelationTab i32CurAllianceTab = Enemies;
    int iTodayAttCnt = 0, iYesterdayAttCnt = 0;
    std::string noticeNow;
    std::string strTemp; // the notice that was sent last: the answer doesn't repeat it
    float fHistoryCheckTime = 0, attendsAgainAt = 0;
    List<MunpaLog> MunpaHistory;
    List<stMunpaKillList> MunpakillLog;
};
