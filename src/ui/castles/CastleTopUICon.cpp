/*
 * Drives the bar above the field during a siege, in one of two forms chosen by SetActiveBar: one
 * building with its life, or three towers with holder and life. SetTopUI decides whether the bar
 * belongs on the current map and picks the texts from the kind of castle, the building and the
 * player's side. CastleHPBar and SetTopMultiBar then update the life alone. If there is an aim, a
 * timer puts it before the remaining time each second, using the end time and text that SetTime
 * has stored.
 */
#include "ui/castles/CastleTopUICon.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Clans.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/castles/CastleViews.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/Words.h"

COMPONENT(CastleTopUICon, Component,
          FIELDS(Hp_Fill, Text_Explain, Text_HpPer, Text_MainCaslteRemainT, Text_Multi_HpPer, Text_Multi_Explain,
                 Hp_Multi_Fill, TeamColor, Single, Multi),
          ACTIONS(SetRemainTime))

using Type = enum_CastleType;

namespace {
// A text that is said under several keys, one for each case.
struct Saying {
    // A null Key means that there is nothing to say in this case; callers test it before they use
    // the text.
    const char *Key, *Source;
    std::string Get() const { return Key ? Words(std::string("CastleTopUICon.SetTopUI.") + Key, Source) : ""; }
};
// The same wording is used under several keys, so it is kept once here while the cases below
// differ in their keys.
constexpr const char *Gate = "성문 내구도", *Tower = "수호탑 내구도", *OurTower = "아군 수호탑 내구도",
                     *TheirTower = "적 수호탑 내구도",
                     *ProtectOurs = "아군 수호탑 보호 : ", *DestroyTheirs = "적 수호탑 파괴 : ",
                     *BreakGate = "성문을 파괴하세요 : ", *KeepTowers = "수호탑을 모두 지키세요 : ",
                     *TakeTowers = "수호탑을 모두 차지하세요 : ", *RetakeTowers = "수호탑을 모두 되 찾으세요 : ";
} // namespace

CastleTopUICon::CastleTopUICon() : Component(Steps::None) {
    for (const char* color : {"#9C9484", "#D9534F", "#4F8FD9", "#5DB075", "#E0B84C", "#9B6BD0", "#E08A4C", "#4CC3C9",
                              "#D96BA8", "#A9C95A", "#F1C77E"}) {
        // The entry is added first, because TryParse writes into the last one. The position is the
        // team's number: 0 is the colour of a tower nobody holds, 10, the eleventh, that of the
        // defenders.
        TeamColor.Add({});
        Color::TryParse(color, TeamColor.Last());
    }
}

// --- Life

void CastleTopUICon::SetActiveBar(bool bMulti) {
    // Besides switching the two parts, this flag makes CastleHPBar refuse calls and SetTopUI leave
    // out the single life.
    bMultiHP = bMulti;
    ShowPart(Single, !bMulti);
    ShowPart(Multi, bMulti);
}
void CastleTopUICon::CastleHPBar(int percent) {
    if (bMultiHP) return Log::Error("Invalid CastleHPBar called");
    // This only ever hides the bar; to bring it back, SetTopUI has to be called.
    if (!IsOnCastleMap() || percent <= 0) return ShowPart(&Object(), false);
    Text_HpPer->SetText(fmt::format("{}%", percent));
    Hp_Fill->SetFillAmount(static_cast<float>(percent) / 100);
}

void CastleTopUICon::SetTopMultiBar(std::span<const uint32_t> arry) {
    // Team 10 in the word means the defenders, and a life of 10000 is a full bar.
    constexpr uint32_t Defenders = 10;
    constexpr float Full = 10000;
    static constexpr std::pair<const char*, const char*> towers[]{
        {"86.58", "서쪽탑"}, {"87.58", "중앙탑"}, {"88.58", "동쪽탑"}};
    // Three words are read below; more are ignored, fewer would be read past the end.
    if (arry.size() < 3) return Log::Error("Invalid SetTopMultiBar argument");
    for (int i = 0; i < 3; ++i) {
        // The lowest four bits hold the team, the rest the life. For example 80010 is 5000 * 16 +
        // 10: team 10, the defenders, with 5000 of 10000, so the bar is half full and the label
        // says 50.0%.
        const uint32_t word = arry[static_cast<size_t>(i)], team = word & 15;
        const float part = static_cast<float>(word >> 4) / Full;
        const std::string key = "CastleTopUICon.SetTopMultiBar.";
        // A held tower shows its holder; only with team 0 does it show its own name by position.
        Text_Multi_Explain[i]->SetText(team == Defenders ? Words(key + "81.46", "방어팀")
                                       : team != 0       ? std::to_string(team) + Words(key + "94.110", "팀")
                                                         : Words(key + towers[i].first, towers[i].second));
        Text_Multi_HpPer[i]->SetText(FormatNumber(part * 100, "F1") + "%");
        Hp_Multi_Fill[i]->SetFillAmount(part);
        // Four bits can give up to 15, but the colours end at 10, so higher numbers take the last
        // colour.
        Hp_Multi_Fill[i]->SetColor(TeamColor[std::min(static_cast<int>(team), TeamColor.Count() - 1)]);
    }
}

// --- What it is, and what to do

CastleTopUICon::Side CastleTopUICon::SideIn(const class_CastleInfo& castle, const _TextData_CastleInfo& row) {
    // These are the values of iMyMercenary; any other value leaves the decision to the clans.
    enum { ByDefender = 1, ByAttacker = 2 };
    const Type type{row.iCastle_Type};
    const uint32_t own = CastleViews::OwnClan();
    const auto isWith = [own](const class_MunpaSimpleInfo& clan, bool alliesCount) {
        // A player without a clan has 0, which must not match a record whose clan is 0 as well.
        return (own != 0 && own == clan.uMUnique) ||
               (alliesCount && Game().dicAllianceMunpaData.Contains(clan.uMUnique));
    };
    // Defence is tested first, so a player who fits both sides counts as a defender. Allies of the
    // owner count except at a strong point.
    if (castle.iMyMercenary == ByDefender || isWith(castle.m_MunpaSimpleInfo, type != Type::StrongPoint))
        return Side::Defends;
    // Allies of the challenger count only at a main castle, which is narrower than the rule for
    // defenders.
    if (castle.iMyMercenary == ByAttacker || isWith(castle.m_MunpaSimpleInfo_Challenge, type == Type::MainCastle))
        return Side::Attacks;
    return Side::None;
}

void CastleTopUICon::SetTopUI(int castleID, int npcID, int per, uint32_t endTS, int newtype) {
    ShowPart(&Object(), true);
    Text_MainCaslteRemainT->SetText("");
    const auto castle = Game().dic_Castle.Get(castleID);
    const auto* row = TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.Get(castleID);
    // The bar is for the castle whose war map the player is on; others are hidden even if their
    // data is known.
    const bool isHere = castle && row && row->iCastle_WarMapID == Game().MyMapIndex;
    // Any newtype but 0 is enough by itself. With 0 there must be life left and a known NPC, so a
    // building at 0 percent hides the bar.
    const bool isBuilding = newtype != 0 || (per > 0 && TextDataHolder::GetTextData_NPCInfo().Find(npcID));
    if (!isHere || !isBuilding) return ShowPart(&Object(), false);
    Name(*castle, *row, npcID, endTS, newtype);
    // The texts above are wanted in both forms, but with three towers the life comes through
    // SetTopMultiBar.
    if (bMultiHP) return;
    Text_HpPer->SetText(fmt::format("{}%", per));
    Hp_Fill->SetFillAmount(static_cast<float>(per) / 100);
}

void CastleTopUICon::Name(const class_CastleInfo& castle, const _TextData_CastleInfo& row, int npcID, uint32_t endTS,
                          int newtype) {
    constexpr int TowersAreHeld = 3;
    // A negative count of defences stands for a castle without an owner; 0 is an owner who hasn't
    // defended it yet.
    const bool hasOwner = castle.iDefenseSucCnt >= 0, areHeld = newtype == TowersAreHeld;
    // Without an owner there are no sides, so SideIn isn't asked and the clans in the record don't
    // matter.
    const Side side = hasOwner ? SideIn(castle, row) : Side::None;
    const bool defends = side == Side::Defends, attacks = side == Side::Attacks;
    const bool isGate = npcID == row.iCastle_NPCID_Gate, isTheirs = npcID == row.iCastle_NPCID_GuardianTower_Att,
               isOwners = npcID == row.iCastle_NPCID_GuardianTower_Def;
    Saying name{}, aim{};
    // Keys differ by kind of castle, side and building even where the wording is equal, so each
    // case names its own.
    switch (Type{row.iCastle_Type}) {
    case Type::MainCastle:
        if (!hasOwner) {
            name = isGate ? Saying{"196.41", Gate} : isOwners ? Saying{"200.41", Tower} : Saying{};
        } else if (defends) {
            name = isGate     ? Saying{"157.45", Gate}
                   : isOwners ? Saying{"162.45", OurTower}
                   : isTheirs ? Saying{"167.45", TheirTower}
                              : Saying{};
            aim = isGate     ? Saying{"158.33", ProtectOurs}
                  : isOwners ? Saying{"163.33", ProtectOurs}
                  : isTheirs ? Saying{"168.33", DestroyTheirs}
                             : Saying{};
        } else if (attacks) {
            // The table names towers from the owner's view, so for an attacker the words swap: the
            // owners' tower is the enemy's, and the other one is to be protected.
            name = isGate     ? Saying{"177.45", Gate}
                   : isOwners ? Saying{"182.45", TheirTower}
                   : isTheirs ? Saying{"187.45", OurTower}
                              : Saying{};
            aim = isGate     ? Saying{"178.33", DestroyTheirs}
                  : isOwners ? Saying{"183.33", DestroyTheirs}
                  : isTheirs ? Saying{"188.33", ProtectOurs}
                             : Saying{};
        }
        break;
    case Type::WorldCastle:
        if (isGate) {
            // Here a player on neither side gets the same texts as an attacker, since only
            // defenders are told apart.
            name = !hasOwner ? Saying{"283.41", Gate} : defends ? Saying{"252.45", Gate} : Saying{"267.45", Gate};
            aim = !hasOwner ? Saying{"284.29", BreakGate}
                  : defends ? Saying{"253.33", "수호탑을 모두 지키세요: "}
                            : Saying{"268.33", BreakGate};
        } else {
            // Towers get an aim but no name, as SetTopMultiBar labels each of them.
            aim = !hasOwner ? (areHeld ? Saying{"289.33", KeepTowers} : Saying{"291.33", TakeTowers})
                  : defends ? (areHeld ? Saying{"258.37", KeepTowers} : Saying{"260.37", RetakeTowers})
                            : (areHeld ? Saying{"273.37", KeepTowers} : Saying{"275.37", TakeTowers});
        }
        break;
    case Type::StrongPoint:
        // A strong point sets no aim in any case, so no countdown is started for it.
        if (!hasOwner)
            name = {"317.37", Tower};
        else if (defends)
            name = isOwners ? Saying{"303.45", OurTower} : isTheirs ? Saying{"305.45", TheirTower} : Saying{};
        else if (attacks)
            name = isOwners ? Saying{"310.45", TheirTower} : isTheirs ? Saying{"312.45", OurTower} : Saying{};
        break;
    }
    // A case without a name leaves the label as it was.
    if (name.Key) Text_Explain->SetText(name.Get());
    if (aim.Key) SetTime(aim.Get(), endTS);
}

// --- How long there is for it

void CastleTopUICon::SetTime(const std::string& explain, uint32_t endTS) {
    // Stops the timer of an earlier aim, so that two never run at once. The string must match the
    // one given to Repeat.
    CancelDelayed("SetRemainTime");
    if (endTS == 0) return Text_MainCaslteRemainT->SetText("");
    uEndTimeStamp = endTS;
    strExplain = explain;
    // Has to come before the direct call, which shows the time without waiting a second but may
    // also cancel this timer when the time is out of range.
    Repeat("SetRemainTime", 1, 1);
    SetRemainTime();
}
// Only the last minutes of a battle are counted.
void CastleTopUICon::SetRemainTime() {
    constexpr int64_t Counted = 1200;
    // Both times are widened to 64 bits, so a moment past the end gives a negative number and not
    // a huge one.
    const int64_t left = int64_t{uEndTimeStamp} - Game().GetTImestampNowRealTime();
    // 1200 seconds, or 20 minutes, are still shown, 1201 are not. Outside the range the timer
    // stops for good, and only another SetTime starts it again.
    if (left < 0 || left > Counted) {
        CancelDelayed("SetRemainTime");
        return Text_MainCaslteRemainT->SetText("");
    }
    // With 75 seconds left the aim is followed by 01 minutes and 15 seconds.
    Text_MainCaslteRemainT->SetText(strExplain +
                                    FormatText(Words("CastleTopUICon.SetRemainTime.60.66", R"({0:mm\분ss\초})"),
                                               TimeSpan::FromSeconds(static_cast<double>(left))));
}
