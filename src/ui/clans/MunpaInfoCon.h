// The page of the clan's window about the player's own clan: its name and level, notice, money, history, allies and
// enemies. The clan itself is kept in game/state/OwnClanData.h.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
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
    // The clan was described anew, which happens every second while the armories are open, and whenever it gets on.
    // Shows it. While the player looks at the page, his attendance is reported if the server hasn't noted it yet.
    void MunpaInfoResult(const SP_Munpa_Info& info);
    void AttendanceResult();        // the player's attendance was noted: shows the reward
    void DonateResult();            // a donation was taken: offers the next one
    void MunpaNoticeModifyResult(); // the new notice was accepted
    void HistoryResult(std::span<const MunpaLog> log, std::span<const stMunpaKillList> killLog);
    void MunpaMarkUpdate();   // shows the clan's mark
    void GoobsUpdate();       // shows the clan's money
    void SetWeeklyRankList(); // the members have changed: lists those who have done most for the clan this week
    void ShowNames();         // those of the clan and of its master

    // --- Buttons (MunpaInfoCon_Buttons.cpp)
    void ClickAttendance();
    void ClickDonate();
    void ClickNotificationChange(); // opens the field for a new notice
    void ClickNoticeClose();
    void MupaNoticeChange();   // called while the notice is typed: counts its letters
    void Modify_MunpaNotice(); // sends the new notice
    void ClickHistory();
    void ClickBoon();
    void ClickManagement(); // opens the settings: who may join, and the introduction
    void ClickBreakUp();    // leaves the clan; if the player is its master, dissolves it

    // --- Allies and enemies
    enum RelationTab { Enemies, Allies, Proposals };
    void ClickAllianceTab(RelationTab tab);
    void UpdateAllianceTab(); // the clans of the tab have changed; the list doesn't scroll
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickAlliance();                                 // asks for the name of another enemy or ally
    void Alliance_ConfirmRecive(const std::string& name); // proposes an alliance to the clan of that name
    void Enemy_ConfirmRecive(const std::string& name);    // declares it an enemy
    // A button in the row of that clan; ok: accepts its proposal, otherwise refuses it or ends the relation.
    void ClickAllianceListItemBtn(uint32_t unique, bool ok);
    // Names the clan's station. until: the server time at which the season of stations ends.
    void ShowStation(uint32_t until);

    float fInfoCheckTime = 0; // game time until which the clan's information counts as up to date

    Ref<SceneObject> MunpaInfoUICon; // the whole page, hidden until the first answer of the server
    Ref<Image> Image_Info_Mark, Image_Info_MarkBg;
    Ref<Text> Text_Info_MunpaName, Text_Info_MasterName, Text_Info_Lv, Text_Info_Exp;
    Ref<Image> Image_Info_ExpFillAmount;
    Ref<Text> Text_Info_MemberCnt, Text_Info_Rank, Text_Info_Gold, Text_Info_Coin, Text_Info_Station,
        Text_Info_StationDate, Text_Info_Attendance, Text_Info_Intro, Text_Info_Notice, Text_NoNotice;
    // The buttons for a new notice and for the settings, for leaders of the clan.
    Ref<SceneObject> Btn_Modify, Btn_Settings;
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
    Ref<Text> Text_Info_Alliance; // the label of Button_Alliance
    Ref<::Control_Management> Control_Management;
    Ref<::Control_Donation> Control_Donation;
    Ref<::Control_Attendance> Control_Attendance;
    Ref<::Control_Boon> Control_Boon;
    Ref<::Control_History> Control_History;

protected:
    void Disabled() override;

private:
    void ShowClan(const SP_Munpa_Info& info);
    void ShowExp(int needed); // needed: the experience that completes the clan's level
    void ShowAttendance();
    void Attend();
    void ShowNotice(const std::string& notice);
    void ShowRelations();
    void SetWeeklyRank();

    bool isOpening = false; // the page was opened, and waits for the first description of the clan
    RelationTab i32CurAllianceTab = Enemies;
    std::string noticeNow; // the clan's present notice
    std::string strTemp;   // the notice that was last sent: the server's answer doesn't contain it
    // Game times: until the first one, the history that came last is shown again; from the second one on, the player's
    // attendance may be reported again.
    float fHistoryCheckTime = 0, attendsAgainAt = 0;
    List<MunpaLog> MunpaHistory;
    List<stMunpaKillList> MunpakillLog;
};
