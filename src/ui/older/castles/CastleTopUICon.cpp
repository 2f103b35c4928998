/*
 * Runs the bar that shows either the life of one building or that of three towers. SetTopUI picks
 * the building, names it and starts its aim, and CastleHPBar then changes just its life.
 * SetTopMultiBar switches to the towers, after which CastleHPBar is ignored until SetTopUI
 * switches back. The name and aim come from a table, chosen by the kind of castle, the player's
 * side and the building. While an aim has an end, a repeated call writes the time left beside it.
 */
#include "ui/older/castles/CastleTopUICon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/enums/Castles.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/OlderSieges.h"
#include "ui/older/screen/MainUIContainer.h"
#include "world/LifeBars.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(CastleTopUICon, Component,
          FIELDS(Single, Multi, Ground, Hp_Fill, Text_Explain, Text_HpPer, AimCon, Text_MainCaslteRemainT,
                 Text_Multi_HpPer, Text_Multi_Explain, Hp_Multi_Fill, TeamColor),
          ACTIONS())

CastleTopUICon::CastleTopUICon() : Component(Steps::None) {
    // Colours that are dark enough for white numbers, and differ from that of an empty bar.
    for (const char* color : {"#6C9CC0", "#B8403C", "#3A6FB0", "#3F8A57", "#A37F24", "#7A4FAD", "#B0622B", "#2C8A90",
                              "#AD4A84", "#6F8A32", "#A87426"})
        TeamColor.Add(TextColours::GetColorByHexadecimal(color));
}

// Null while the older window or its main part isn't there.
Ref<CastleTopUICon> CastleTopUICon::OfScreen() {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    return older && older->MainUIContainer_ ? older->MainUIContainer_->CastleTopUICon_ : nullptr;
}
// The mode is also remembered in bMultiHP, which CastleHPBar reads.
void CastleTopUICon::SetActiveBar(bool bMulti) {
    bMultiHP = bMulti;
    ShowPart(Single, !bMulti);
    ShowPart(Multi, bMulti);
}

// --- One building

void CastleTopUICon::CastleHPBar(int per) {
    // Without this, a single building that falls to 0 would hide the bar of the towers.
    if (bMultiHP) return;
    if (!IsOnCastleMap() || per <= 0) return Hide();
    ShowLife(per);
}
void CastleTopUICon::Hide() {
    npcID = 0;
    ShowPart(&Object(), false);
}
// Turns percent into a fraction, 37 into 0.37. Without the cast, whole division would give 0 for
// all below 100.
void CastleTopUICon::ShowLife(int per) {
    const float part = static_cast<float>(per) / 100;
    Text_HpPer->SetText(LifePartText(part));
    FillBossLife(Hp_Fill, part);
}

// The old aim is removed before anything can return, so its countdown ends even when the new
// building isn't shown. A building is shown when its castle and row are known, the player is on
// that castle's battle map and some life is left.
void CastleTopUICon::SetTopUI(int castleID, int building, int per, uint32_t endTS, bool ours) {
    const auto castle = Game().dic_Castle.Get(castleID);
    const auto* row = CastleRowOf(castleID);
    const bool isHere = castle && row && row->iCastle_WarMapID == Game().MyMapIndex && per > 0;
    SetTime("", 0); // removes the aim that belonged to the building shown before
    if (!isHere) return Hide();
    // Name reads npcID and isOurs through BuildingOf, so both must be set before it is called.
    npcID = building;
    isOurs = ours;
    ShowPart(&Object(), true);
    SetActiveBar(false);
    Name(*castle, *row, endTS);
    ShowLife(per);
}

// On the castle's map the server tells the player's side. Elsewhere it follows from his clan, or from the army that he
// has joined.
CastleTopUICon::Side CastleTopUICon::SideIn(const class_CastleInfo& castle, enum_CastleType type) {
    if (!HasOwner(castle)) return Side::NoOwner;
    const Ref<PC> player = OwnCharacter();
    const int team = player && IsOnCastleMap() ? player->castleteam : SiegeRules::NoSide;
    // A side that the server has told wins over clan and army. Besides NoSide, whatever isn't
    // Attackers counts as defending.
    if (team != SiegeRules::NoSide) return team == SiegeRules::Attackers ? Side::Attacks : Side::Defends;
    const int army = OwnSideIn(castle);
    if (army == ArmySide::Owner) return Side::Defends;
    const bool onlyWatches = army == ArmySide::Nobody && type == enum_CastleType::MainCastle;
    // Side::None fits no caption, so someone who merely watches the main castle sees the life
    // without a name or aim.
    return onlyWatches ? Side::None : Side::Attacks; // elsewhere, others read what attackers read
}

// --- What a building is called, and what the player's side wants of it
struct CastleTopUICon::Caption {
    enum_CastleType Castle;
    Side Of;
    Building What; // CaptionOf takes the first row that fits
    const char *Name, *Aim = "";
};
// Null when no row fits, as for a building of the kind Another that a defender sees at the main
// castle. An empty Name with an Aim is allowed: towers of a world castle have an aim but no name
// here.
const CastleTopUICon::Caption* CastleTopUICon::CaptionOf(enum_CastleType castle, Side side, Building building) {
    using enum enum_CastleType;
    // Rows with Any must stand after the Gate row of the same castle and side, or they would be
    // found first and the gate would lose its own texts.
    static constexpr Caption captions[]{
        // the strength of the gate, of our tower or of the enemy's; the aim is to protect ours, or to destroy theirs
        {MainCastle, Side::NoOwner, Gate, "CastleTopUICon.SetTopUI.196.41"},
        {MainCastle, Side::NoOwner, Any, "CastleTopUICon.SetTopUI.200.41"},
        {MainCastle, Side::Defends, Gate, "CastleTopUICon.SetTopUI.157.45", "CastleTopUICon.SetTopUI.158.33"},
        {MainCastle, Side::Defends, OurTower, "CastleTopUICon.SetTopUI.162.45", "CastleTopUICon.SetTopUI.163.33"},
        {MainCastle, Side::Defends, EnemyTower, "CastleTopUICon.SetTopUI.167.45", "CastleTopUICon.SetTopUI.168.33"},
        {MainCastle, Side::Attacks, Gate, "CastleTopUICon.SetTopUI.177.45", "CastleTopUICon.SetTopUI.178.33"},
        {MainCastle, Side::Attacks, EnemyTower, "CastleTopUICon.SetTopUI.182.45", "CastleTopUICon.SetTopUI.183.33"},
        {MainCastle, Side::Attacks, OurTower, "CastleTopUICon.SetTopUI.187.45", "CastleTopUICon.SetTopUI.188.33"},

        // the strength of the gate; the aim is to break it, or to keep, take back or take all towers
        {WorldCastle, Side::NoOwner, Gate, "CastleTopUICon.SetTopUI.283.41", "CastleTopUICon.SetTopUI.284.29"},
        {WorldCastle, Side::NoOwner, Any, "", "CastleTopUICon.SetTopUI.291.33"},
        {WorldCastle, Side::Defends, Gate, "CastleTopUICon.SetTopUI.252.45", "CastleTopUICon.SetTopUI.253.33"},
        {WorldCastle, Side::Defends, Any, "", "CastleTopUICon.SetTopUI.260.37"},
        {WorldCastle, Side::Attacks, Gate, "CastleTopUICon.SetTopUI.267.45", "CastleTopUICon.SetTopUI.268.33"},
        {WorldCastle, Side::Attacks, Any, "", "CastleTopUICon.SetTopUI.275.37"},

        // the strength of the tower, of ours or of the enemy's
        {StrongPoint, Side::NoOwner, Any, "CastleTopUICon.SetTopUI.317.37"},
        {StrongPoint, Side::Defends, OurTower, "CastleTopUICon.SetTopUI.303.45"},
        {StrongPoint, Side::Defends, EnemyTower, "CastleTopUICon.SetTopUI.305.45"},
        {StrongPoint, Side::Attacks, EnemyTower, "CastleTopUICon.SetTopUI.310.45"},
        {StrongPoint, Side::Attacks, OurTower, "CastleTopUICon.SetTopUI.312.45"},
    };
    const auto* found = std::ranges::find_if(captions, [=](const Caption& each) {
        return each.Castle == castle && each.Of == side && (each.What == building || each.What == Any);
    });
    return found != std::end(captions) ? found : nullptr;
}
CastleTopUICon::Building CastleTopUICon::BuildingOf(const _TextData_CastleInfo& row) const {
    const bool hasGates = enum_CastleType{row.iCastle_Type} != enum_CastleType::StrongPoint;
    // Gates are tested before towers, and not at all for strong points, which have none in the
    // captions.
    if (hasGates && (SiegeRules::IsGate(npcID) || npcID == row.iCastle_NPCID_Gate)) return Gate;
    const bool isTower = npcID == SiegeRules::SignBoard || npcID == SiegeRules::TowerOfPoint ||
                         npcID == row.iCastle_NPCID_GuardianTower_Def || npcID == row.iCastle_NPCID_GuardianTower_Att;
    if (!isTower) return Another;
    // Who holds the tower now decides, not whether the table lists it for defenders or attackers.
    return isOurs ? OurTower : EnemyTower;
}

// Without an aim no time is started, and SetTopUI has already cleared the old one. So strong
// points, whose rows have no aim, show no countdown.
void CastleTopUICon::Name(const class_CastleInfo& castle, const _TextData_CastleInfo& row, uint32_t endTS) {
    const enum_CastleType type{row.iCastle_Type};
    const Caption* caption = CaptionOf(type, SideIn(castle, type), BuildingOf(row));
    Text_Explain->SetText(caption && *caption->Name ? Words(caption->Name) : "");
    if (caption && *caption->Aim) SetTime(Words(caption->Aim), endTS);
}

// Stops the former repetition first, so that two never write in turn. An end of 0 means that there
// is no time, and leaves the aim hidden.
void CastleTopUICon::SetTime(const std::string& explain, uint32_t endTS) {
    CancelDelayed("SetRemainTime");
    HideAim();
    strExplain = explain;
    uEndTimeStamp = endTS;
    if (endTS == 0) return;
    constexpr float Often = 0.1f; // seconds, so that it changes together with the clock above the bar
    Repeat("SetRemainTime", Often, Often, [this] { SetRemainTime(); });
    // Shows the time without waiting for the first repetition. It must come after Repeat, because
    // SetRemainTime cancels the repetition when the end has already passed.
    SetRemainTime();
}
// Moves the end of the present aim and keeps its text. Without an aim there is nothing to count,
// and an unchanged end needn't restart the repetition.
void CastleTopUICon::SetEnd(uint32_t endTS) {
    if (endTS != uEndTimeStamp && !strExplain.empty()) SetTime(strExplain, endTS);
}
// Only the last 20 minutes are counted down: before, the time wouldn't hurry anybody.
void CastleTopUICon::SetRemainTime() {
    constexpr int64_t Counted = 1200;
    // Counted with a sign, so that a passed end gives a negative number and not a huge one. At
    // 1201 the aim is hidden but the repetition goes on, from 1200 to 0 it is shown, and at -1 the
    // repetition stops.
    const int64_t left = int64_t{uEndTimeStamp} - Game().GetTImestampNowRealTime();
    if (left < 0) CancelDelayed("SetRemainTime");
    if (left < 0 || left > Counted) return HideAim();
    CountDown::Write(Text_MainCaslteRemainT, left, strExplain + TimeLeftText(left, TimeForm::TwoDigitUnits));
    ShowPart(AimCon, true);
}
// Leaves the repetition running, since SetRemainTime also hides the aim while it is too early to
// show it.
void CastleTopUICon::HideAim() {
    Text_MainCaslteRemainT->SetText("");
    ShowPart(AimCon, false);
}

// --- Three towers

static constexpr const char* namesOfTowers[]{"CastleTopUICon.SetTopMultiBar.86.58",
                                             "CastleTopUICon.SetTopMultiBar.87.58",
                                             "CastleTopUICon.SetTopMultiBar.88.58"};

// Each word packs who holds a tower and its life. Fewer than three words are refused, because
// ShowTowers reads three without testing. Further words are unpacked but not shown.
void CastleTopUICon::SetTopMultiBar(std::span<const uint32_t> arry) {
    if (arry.size() < std::size(namesOfTowers)) return Log::Error("Invalid SetTopMultiBar argument");
    List<Tower> towers;
    for (const uint32_t word : arry)
        towers.Add({.Holder = SP_WorldTower_Info::Holder.In(word), .Life = SP_WorldTower_Info::Life.In(word)});
    ShowTowers(towers);
}
void CastleTopUICon::ShowTowers(const List<Tower>& towers) {
    // the name of the team that holds the tower, or the tower's own name when nobody does
    const auto nameOf = [](int tower, int holder) {
        // Holder 0 is nobody and Defenders has a text of its own. Other numbers are written before
        // a common text, so holder 3 begins with "3".
        if (holder == SP_WorldTower_Info::Defenders) return Words("CastleTopUICon.SetTopMultiBar.81.46");
        return holder == 0 ? Words(namesOfTowers[tower])
                           : ToText(holder) + Words("CastleTopUICon.SetTopMultiBar.94.110");
    };
    // No single building is shown any more.
    npcID = 0;
    ShowPart(&Object(), true);
    SetActiveBar(true);
    for (int i = 0; i < static_cast<int>(std::size(namesOfTowers)); ++i) {
        const auto [team, life] = towers[i];
        const float part = static_cast<float>(life) / SP_WorldTower_Info::FullLife;
        Text_Multi_Explain[i]->SetText(nameOf(i, team));
        Text_Multi_HpPer[i]->SetText(LifePartText(part, 1));
        FillBossLife(Hp_Multi_Fill[i], part);
        // Holders beyond the last colour share it: with the constructor's eleven colours, holder
        // 14 takes number 10.
        Hp_Multi_Fill[i]->SetColor(TeamColor[std::min(team, TeamColor.Count() - 1)]);
    }
}
