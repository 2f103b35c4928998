// The clan. Its tabs depend on whether the player is in one: members see everything of theirs, others find one to join
// or found their own. What a member may do on a page depends on MyClass.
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
    // Who has no clan finds other pages in the first four places.
    enum StrangersTab { ClansToJoin, RankingOfClans, OwnApplications, Founding };

    void Open() override { Open(false); }
    void Open(bool bDataReset); // true: other clans are asked for anew
    void Close() override;
    void ClickMainTab(int tab); // a Tab, or without a clan a StrangersTab
    void UpdateMunpa();         // the present page asks anew
    void Update_Badge();
    void Answered(const SP_Munpa& answer);                    // what the player has asked for is done
    void UpdateMemberList(const SP_ChangeUserAppear& change); // somebody has another name
    void MarkChanged(const SP_MUNPA_SYMBOL_CHANGE& mark);     // of the clan
    void SetMainTabSelected(bool on);                         // the mark of the present tab

    // --- For its pages
    static UICon_Munpa& Window();
    bool IsMaster() const { return MyClass == MunpaMemberClass::Master; }
    bool Leads() const { return HelpsToLead(MyClass); }

    MunpaMemberClass MyClass{}; // the player's rank, known since the clan's information came
    int iCurTab = -1;           // as in ClickMainTab; -1 while it is closed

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

    List<Ref<Text>> Text_MainTab; // each lies in its tab
    Ref<Text> Text_FoundingLock;  // on the last one of who has no clan and can't found one yet
    List<Ref<SceneObject>> Img_MainTabSelected;
    Ref<SceneObject> _obj_Badge_Parent_Accept_Join, _obj_Badge_Parent_Mission_Clear, _obj_Badge_Parent_Munpa_Info,
        _obj_Badge_Parent_Donation;

private:
    void _ClickMainTab(int tab); // also the present one
    void OpenPage();
    void OpenPageOfStranger();
    void AllOff();
};
