#include "ui/older/castles/CastleTopUICon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Clans.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/enums/Castles.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(CastleTopUICon, Component,
          FIELDS(Single, Multi, Ground, Hp_Fill, Text_Explain, Text_HpPer, AimCon, Text_MainCaslteRemainT,
                 Text_Multi_HpPer, Text_Multi_Explain, Hp_Multi_Fill, TeamColor),
          ACTIONS())

CastleTopUICon::CastleTopUICon() : Component(Steps::None) {
    // Dark enough for white numbers, and unlike an empty bar.
    for (const char* color : {"#6C9CC0", "#B8403C", "#3A6FB0", "#3F8A57", "#A37F24", "#7A4FAD", "#B0622B", "#2C8A90",
                              "#AD4A84", "#6F8A32", "#A87426"}) {
        TeamColor.Add({});
        Color::TryParse(color, TeamColor.Last());
    }
}

void CastleTopUICon::SetActiveBar(bool bMulti) {
    bMultiHP = bMulti;
    if (bMulti) npcID = 0;
    ShowPart(Single, !bMulti);
    ShowPart(Multi, bMulti);
}

// --- One building

void CastleTopUICon::CastleHPBar(int per) {
    if (bMultiHP) return Log::Error("Invalid CastleHPBar called");
    if (IsOnCastleMap() && per > 0) return ShowLife(per);
    npcID = 0;
    ShowPart(&Object(), false);
}
void CastleTopUICon::ShowLife(int per) {
    Text_HpPer->SetText(fmt::format("{}%", per));
    Hp_Fill->SetFillAmount(static_cast<float>(per) / 100);
}

void CastleTopUICon::SetTopUI(int castleID, int building, int per, uint32_t endTS, int newtype,
                              std::optional<bool> ours) {
    const auto castle = Game().dic_Castle.Get(castleID);
    const auto* row = TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.Get(castleID);
    const bool isHere = castle && row && row->iCastle_WarMapID == Game().MyMapIndex && (newtype != 0 || per > 0);
    npcID = isHere ? building : 0;
    isOurs = ours;
    ShowPart(&Object(), isHere);
    SetTime("", 0);
    if (!isHere) return;
    uEndTimeStamp = endTS;
    Name(*castle, *row, newtype);
    if (!bMultiHP) ShowLife(per);
}

// The server tells on the castle's map on whose side the player is. Elsewhere his clan does, or his army.
CastleTopUICon::Side CastleTopUICon::SideIn(const class_CastleInfo& castle, const _TextData_CastleInfo& row) {
    enum { ByDefender = 1, ByAttacker = 2 };
    const enum_CastleType type{row.iCastle_Type};
    const uint32_t own = OwnClanUnique();
    const auto isWith = [own](const class_MunpaSimpleInfo& clan, bool alliesCount) {
        return (own != 0 && own == clan.uMUnique) ||
               (alliesCount && Game().dicAllianceMunpaData.Contains(clan.uMUnique));
    };
    const Ref<PC> player = Game()._FieldObjectManage ? Game()._FieldObjectManage->GetMyPC() : nullptr;
    const int team = player && IsOnCastleMap() ? player->castleteam : SiegeRules::NoSide;
    if (team != SiegeRules::NoSide) return team == SiegeRules::Attackers ? Side::Attacks : Side::Defends;
    if (castle.iMyMercenary == ByDefender || isWith(castle.m_MunpaSimpleInfo, type != enum_CastleType::StrongPoint))
        return Side::Defends;
    if (castle.iMyMercenary == ByAttacker ||
        isWith(castle.m_MunpaSimpleInfo_Challenge, type == enum_CastleType::MainCastle))
        return Side::Attacks;
    return Side::None;
}

void CastleTopUICon::Name(const class_CastleInfo& castle, const _TextData_CastleInfo& row, int newtype) {
    constexpr int TowersAreHeld = 3;
    const bool hasOwner = castle.iDefenseSucCnt >= 0, areHeld = newtype == TowersAreHeld;
    const Side side = hasOwner ? SideIn(castle, row) : Side::None;
    const bool defends = side == Side::Defends, attacks = side == Side::Attacks;
    const bool isGate = SiegeRules::IsGate(npcID) || npcID == row.iCastle_NPCID_Gate,
               isTaken = npcID == SiegeRules::SignBoard && isOurs.value_or(defends) != defends,
               isTheirs = isTaken || npcID == row.iCastle_NPCID_GuardianTower_Att,
               isOwners = !isTaken && (npcID == SiegeRules::SignBoard || npcID == SiegeRules::TowerOfPoint ||
                                       npcID == row.iCastle_NPCID_GuardianTower_Def);
    const char *name = "", *aim = ""; // ends of their keys; each case has its own
    switch (enum_CastleType{row.iCastle_Type}) {
    case enum_CastleType::MainCastle:
        if (!hasOwner) {
            name = isGate ? "196.41" : isOwners ? "200.41" : "";
        } else if (defends) {
            name = isGate ? "157.45" : isOwners ? "162.45" : isTheirs ? "167.45" : "";
            aim = isGate ? "158.33" : isOwners ? "163.33" : isTheirs ? "168.33" : "";
        } else if (attacks) {
            name = isGate ? "177.45" : isOwners ? "182.45" : isTheirs ? "187.45" : "";
            aim = isGate ? "178.33" : isOwners ? "183.33" : isTheirs ? "188.33" : "";
        }
        break;
    case enum_CastleType::WorldCastle:
        if (isGate) {
            name = !hasOwner ? "283.41" : defends ? "252.45" : "267.45";
            aim = !hasOwner ? "284.29" : defends ? "253.33" : "268.33";
        } else if (!hasOwner) {
            aim = areHeld ? "289.33" : "291.33";
        } else if (defends) {
            aim = areHeld ? "258.37" : "260.37";
        } else {
            aim = areHeld ? "273.37" : "275.37";
        }
        break;
    case enum_CastleType::StrongPoint:
        if (!hasOwner)
            name = "317.37";
        else if (isOwners && isOurs) // volunteers are on a side, too
            name = *isOurs ? "303.45" : "310.45";
        else if (defends)
            name = isOwners ? "303.45" : isTheirs ? "305.45" : "";
        else if (attacks)
            name = isOwners ? "310.45" : isTheirs ? "312.45" : "";
        break;
    }
    const std::string key = "CastleTopUICon.SetTopUI.";
    Text_Explain->SetText(*name ? Words(key + name) : "");
    if (*aim) SetTime(Words(key + aim), uEndTimeStamp);
}

void CastleTopUICon::SetTime(const std::string& explain, uint32_t endTS) {
    CancelDelayed("SetRemainTime");
    ShowAim("");
    strExplain = explain;
    uEndTimeStamp = endTS;
    if (endTS == 0) return;
    constexpr float Often = 0.1f; // together with the clock above it
    Repeat("SetRemainTime", Often, Often, [this] { SetRemainTime(); });
    SetRemainTime();
}
void CastleTopUICon::SetEnd(uint32_t endTS) {
    if (endTS != uEndTimeStamp && !strExplain.empty()) SetTime(strExplain, endTS);
}
// Only the last minutes of a battle are counted.
void CastleTopUICon::SetRemainTime() {
    constexpr int64_t Counted = 1200;
    const int64_t left = int64_t{uEndTimeStamp} - Game().GetTImestampNowRealTime();
    if (left < 0) CancelDelayed("SetRemainTime");
    if (left < 0 || left > Counted) return ShowAim("");
    ShowAim(strExplain +
            FormatText(Words("CastleTopUICon.SetRemainTime.60.66"), TimeSpan::FromSeconds(static_cast<double>(left))));
}
void CastleTopUICon::ShowAim(const std::string& text) {
    Text_MainCaslteRemainT->SetText(text);
    ShowPart(AimCon, !text.empty());
}

// --- Three towers

void CastleTopUICon::SetTopMultiBar(std::span<const uint32_t> arry) {
    constexpr uint32_t Defenders = 10;
    constexpr float Full = 10000;
    static constexpr const char* towers[]{"86.58", "87.58", "88.58"};
    if (arry.size() < 3) return Log::Error("Invalid SetTopMultiBar argument");
    for (int i = 0; i < 3; ++i) {
        const uint32_t word = arry[static_cast<size_t>(i)], team = word & 15;
        const float part = static_cast<float>(word >> 4) / Full;
        const std::string key = "CastleTopUICon.SetTopMultiBar.";
        Text_Multi_Explain[i]->SetText(team == Defenders ? Words(key + "81.46")
                                       : team != 0       ? std::to_string(team) + Words(key + "94.110")
                                                         : Words(key + towers[i]));
        Text_Multi_HpPer[i]->SetText(FormatNumber(part * 100, "F1") + "%");
        Hp_Multi_Fill[i]->SetFillAmount(part);
        Hp_Multi_Fill[i]->SetColor(TeamColor[std::min(static_cast<int>(team), TeamColor.Count() - 1)]);
    }
}
