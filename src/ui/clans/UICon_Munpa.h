// The clan's window. Members of a clan find all pages about it; other players find clans to join, or found their own.
// What a member may do on a page depends on his rank.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "protocol/enums/ClanActions.h"
#include "ui/framework/UICon.h"

class Control_AddTool;
class GuildArmoryCon;
class MemberListCon;
class MunpaBuffCon;
class MunpaBuffInfoCon;
class MunpaFoundationCon;
class MunpaInfoCon;
class MunpaListCon;
class MunpaManagementCon;
class MunpaMissionCon;
class MunpaRaidCon;
class Text;

class UICon_Munpa : public UICon {
public:
    enum Tab { Information, Ranking, Members, Missions, Buffs, Armories, Raids, Management };
    // Players without a clan find these pages in the first four places.
    enum StrangersTab { ClansToJoin, RankingOfClans, OwnApplications, Founding };

    void Open() override { Open(false); }
    void Open(bool bDataReset); // bDataReset: the lists of other clans are asked for anew
    void Close() override;
    void ClickMainTab(int tab);       // tab: a value of Tab, or of StrangersTab for players without a clan
    void UpdateMunpa();               // asks the server again for what the present page shows
    void Update_Badge();              // the red dots on the tabs
    void SetMainTabSelected(bool on); // shows or hides the frame of the present tab
    void ShowFoundingLock();          // on the tab Founding, while the player's level is too low

    // --- What the server says (UICon_Munpa_Answers.cpp): each answer goes to the page that has asked. What the game's
    // state keeps of it stands there already
    void Answered(const SP_Munpa& answer); // the server has done what the player asked for
    void Answered(const SP_Munpa_List& answer);
    void Answered(const SP_Munpa_Intro& answer);
    void Answered(const SP_Munpa_Info& answer);
    void Answered(const SP_Munpa_Log& answer);
    void Answered(const SP_Munpa_Set_Str& answer);
    void Answered(const SP_MUNPA_NAME_CHANGE& answer);
    void Answered(const SP_Munpa_Request_List& answer);
    void Refused(int reason);                                 // asks anew for what is out of date, as the refusal shows
    void UpdateMemberList(const SP_ChangeUserAppear& change); // a player has changed his name
    void MarkChanged();                                       // the clan has a new mark

    // --- For its pages
    static UICon_Munpa& Window();
    static MunpaMemberClass MyClass(); // the player's rank; known once the server has described the clan
    static bool Leads() { return HelpsToLead(MyClass()); } // he is the master or a vice-master
    static bool May(ClanRight right) { return MayInClan(MyClass(), right); }

    int iCurTab = -1; // the tab as in ClickMainTab; -1 while the window is closed

    Ref<::MunpaInfoCon> MunpaInfoCon;
    Ref<::MunpaFoundationCon> MunpaFoundationCon;
    Ref<::MunpaListCon> MunpaListCon;
    Ref<::MemberListCon> MemberListCon;
    Ref<::Control_AddTool> Control_AddTool;
    Ref<::MunpaBuffCon> MunpaBuffCon;
    Ref<::MunpaBuffInfoCon> MunpaBuffInfoCon;
    Ref<::MunpaMissionCon> MunpaMissionCon;
    Ref<::GuildArmoryCon> GuildArmoryCon;
    Ref<::MunpaRaidCon> MunpaRaidCon;
    Ref<MunpaManagementCon> MunpaManageCon;

    List<Ref<Text>> Text_MainTab; // each label lies within its tab
    // The level that founding needs, on the tab Founding, while the player's level is too low.
    Ref<Text> Text_FoundingLock;
    List<Ref<SceneObject>> Img_MainTabSelected;
    Ref<SceneObject> _obj_Badge_Parent_Accept_Join, _obj_Badge_Parent_Mission_Clear, _obj_Badge_Parent_Munpa_Info,
        _obj_Badge_Parent_Donation;

private:
    void _ClickMainTab(int tab); // opens the tab's page even if it is the present tab
    void AllOff();
};
