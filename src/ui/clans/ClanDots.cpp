// Red dots and messages for news in the clan.
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/Notices.h"
#include "game/state/ClanMatters.h"
#include "protocol/enums/Badges.h"
#include "requests/NetworkMain.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/MenuDot.h"
#include "world/FieldNews.h"

// Asks ClanMatters whether anything is waiting, so the listeners below only have to set flags
// there and needn't know the dot.
static const MenuDot clanDot{{.Places = {&BadgeManager_New::_obj_Badge_MunPa},
                              .Window = enum_UICon::UICon_Munpa,
                              .IsLit = &ClanMatters::HasAny}};

static void LightClan(ClanMatter what) {
    ClanMatters::Update_Munpa(what, true);
}
// The array exists for its initialiser, which registers the listeners during static
// initialisation; nothing has to call this file.
static const int clanNews[] = {
    Notices::Of(BadgeNews::JoinRequest).Add([] {
        LightClan(ClanMatter::JoinRequest);
        // The list of requests is asked for at once only if the window is visible and has its
        // management page. Otherwise the flag alone is set.
        if (const auto window = Visible<UICon_Munpa>(enum_UICon::UICon_Munpa); window && window->MunpaManageCon)
            window->MunpaManageCon->CallMunpaRequestList();
    }),
    Notices::Of(BadgeNews::AllianceRequest).Add([] { LightClan(ClanMatter::AllianceRequest); }),
    Notices::Of(BadgeNews::ClanMission).Add([] { LightClan(ClanMatter::MissionReward); }),
    Notices::Of(BadgeNews::ClanDonation).Add([] {
        LightClan(ClanMatter::Donation);
        // This is told on a new day: an open page still counts yesterday's attendance and donations.
        const auto window = Visible<UICon_Munpa>(enum_UICon::UICon_Munpa);
        if (window && IsShown(window->MunpaInfoCon)) Game().networkMain->GetMunpaInfo();
    }),
    QuestFlow::ClanMissionDone.Add([] { LightClan(ClanMatter::MissionReward); }),
    FieldNews::OwnCharacterCame.Add([](uint32_t missed) {
        // `missed` is a set of bits, so the test finds join requests whatever else was missed in
        // the meantime.
        if (missed & MissedNews::JoinRequests) LightClan(ClanMatter::JoinRequest);
    }),
};
