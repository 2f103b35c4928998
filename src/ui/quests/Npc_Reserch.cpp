/*
 * Looks through the objects on the field for those the player's options admit, and puts the
 * nearest into the tracker's list. ClickReserch makes one search: it checks the pause, filters
 * liveFieldDic with Admits and leaves sorting and marking to TargetSortAndMark. The automatic
 * search is a routine that calls the same ClickReserch, so both share the end of the pause in
 * _PlayData. A change of the settings starts that routine anew or stops it.
 */
#include "ui/quests/Npc_Reserch.h"

#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/Hunting.h"
#include "game/records/SocialRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/PkGrades.h"
#include "map/EffectEndEvent.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Npc_Reserch, Component, FIELDS(_SerchButtonCool), ACTIONS(ClickReserch))

namespace {
constexpr float Pause = 3; // seconds between two searches
constexpr int MostFound = 8;

// --- Whom the search finds, by the player's options

bool HasStruckPlayer(const Character& character) {
    return Game()._FieldObjectManage->dic_Attacker.Contains(character.unique);
}

// Monsters of the main quest have an option of their own, so that the player can look for them and for no others.
bool AdmitsMonster(const ReserchData& options, NPC& monster) {
    // The order of the tests matters. A target of the main quest is decided by its own option
    // alone, even if it has struck the player. An attacker is left out if the option for attackers
    // is off; if it is on, the tests below still decide.
    if (!options.AR_NormalNpc_Active()) return false;
    if (monster.CheckMainQuestTarget_New()) return options.AR_NormalNpc_Quest();
    if (HasStruckPlayer(monster) && !options.AR_NormalNpc_AttackTarget()) return false;
    if (monster.atkFirst) return options.AR_NormalNpc_FirstAttack();
    const bool isTarget = Game().playerControl->GetClickedTarget() == Ref<Clickable>(&monster);
    // The monster the player has clicked gets through here even if normal ones aren't wanted.
    return options.AR_NormalNpc_Normal() || isTarget;
}
bool AdmitsStronger(const ReserchData& options, const NPC& monster, NpcType kind) {
    if (!options.AR_HighNpc_Active()) return false;
    if (HasStruckPlayer(monster) && !options.AR_HighNpc_AttackTarget()) return false;
    // Whatever is neither Monster nor Elite goes by the option for bosses.
    return kind == NpcType::Elite ? options.AR_HighNpc_Elite() : options.AR_HighNpc_Boss();
}
bool Admits(const ReserchData& options, NPC& npc) {
    const auto* row = npc.Row();
    if (!row || !row->IsFoundBySearch() || npc.IsOnOwnSide()) return false;
    return row->Type() == NpcType::Monster ? AdmitsMonster(options, npc) : AdmitsStronger(options, npc, row->Type());
}

// A player can belong to a special group, for example to an enemy clan. Then he is found only if such a group is
// wanted, and the option for other players doesn't count.
bool Admits(const ReserchData& options, PC& player) {
    const ClanStanding clan = StandingOfClan(ClanOf(&player));
    if (!options.AR_Player_Active() || player.IsOnOwnSide()) return false;
    // Who is watched is no special group: if the player doesn't search for such people, he is found like any other.
    if (options.AR_Player_AlertTarget() && Game().IsWatchedPlayer(player.GetName())) return true;
    // For each group: whether the player searches for it, and whether this player belongs to it.
    const std::pair<bool, bool> reasons[] = {
        {options.AR_Player_AttackTarget(), HasStruckPlayer(player)},
        {options.AR_Player_Kwangsal(), PkGrades::IsMurderer(player.tendecy)},
        {options.AR_Player_MunpaMember(), clan == ClanStanding::Own},
        {options.AR_Player_AllianceMunpaMember(), clan == ClanStanding::Ally},
        {options.AR_Player_Guild(), clan == ClanStanding::Enemy},
    };
    // Example: a murderer isn't found if just AR_Player_Normal is on, because he holds a special
    // group. If he is also in an enemy clan and AR_Player_Guild is on, that one match is enough.
    bool isSpecial = false;
    for (const auto& [wanted, holds] : reasons) {
        if (wanted && holds) return true;
        isSpecial = isSpecial || holds;
    }
    return options.AR_Player_Normal() && !isSpecial;
}

// Refuses what can't be a target whatever the options say: the dead, items on the ground, the
// player himself and characters whose states forbid choosing them. Objects that are neither NPC
// nor PC are then admitted without asking an option.
bool Admits(const ReserchData& options, const Ref<Clickable>& object, const PC& own) {
    if (object->deadOrAlive == DeadOrAlive::DEAD || object->myType == CharacterType::FIELDITEM ||
        object->unique == own.unique)
        return false;
    if (Ref<Character> character = object.As<Character>(); character && character->StatesAgainstChoosing() != 0)
        return false;
    if (object->myType == CharacterType::NPC) return Admits(options, *object.As<NPC>());
    if (object->myType == CharacterType::PC) return Admits(options, *object.As<PC>());
    return true;
}

void Mark(const Ref<Clickable>& object, bool on, int order) {
    if (const Ref<Character> character = object.As<Character>()) character->ReserchMarkOnOff(on, order);
}
} // namespace

// --- One search

void Npc_Reserch::ClickReserch(bool bAuto) {
    GameMain& game = Game();
    const float now = Clock::RealTime();
    // If the last search was at second 100, the pause ends at 103; a press at 102 does nothing.
    if (now <= game._PlayData->_SerchButtonCool) return;
    // The pause is set before the character is looked up, so a search without one uses it up, too.
    game._PlayData->_SerchButtonCool = now + Pause;
    if (_SerchButtonCool) _SerchButtonCool->SetCoolTime(now + Pause, Pause);
    const FieldObjectManage& field = *game._FieldObjectManage;
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    game.OutPoolEffect(own, "SearchEff", own->bottomPos ? own->bottomPos->Position() : own->Object().Position(),
                       Vector3::Zero, Vector3::One, true);

    const int range = game.NPCSearchRange(); // in tiles; 0: any distance
    List<std::pair<float, Ref<Clickable>>> found;
    for (const auto& [unique, object] : field.liveFieldDic) {
        if (!object || !Admits(*game._ReserchData, object, *own)) continue;
        const float distance = FieldObjectManage::DistanceInTiles(object->finaltilexy, own->finaltilexy);
        // The limit itself still counts: with a range of 5, an object 5 tiles away is found and
        // one farther away isn't.
        if (range == 0 || distance <= static_cast<float>(range)) found.Add({distance, object});
    }
    TargetSortAndMark(std::move(found));
    // An automatic search leaves the tracker on the tab the player has open.
    if (!bAuto) QuestTabChange();
}

void Npc_Reserch::TargetSortAndMark(List<std::pair<float, Ref<Clickable>>> found) {
    FieldObjectManage& field = *Game()._FieldObjectManage;
    found.Sort([](const auto& a, const auto& b) { return a.first < b.first; });
    // The old marks must go before the new list is filled, or objects no longer found would keep
    // them. Removing from the end leaves the indices of the others as they are.
    while (!field.list_Research.Empty()) {
        if (const Ref<Clickable> before = field.list_Research.Last()) Mark(before, false, -1);
        field.RemoveSearched(field.list_Research.Count() - 1);
    }
    // Of 12 found objects, the nearest 8 are added; of 3, all 3.
    for (int i = 0; i < std::min(found.Count(), MostFound); ++i) field.AddSearched(found[i].second, found[i].first);
    UIManager::instance->BaseScreenUI_->questTapCon->Update_ReserchCon();
}

void Npc_Reserch::QuestTabChange() {
    if (IsOnCastleMap()) return;
    const Ref<QuestTapCon> tracker = UIManager::instance->BaseScreenUI_->questTapCon;
    if (!IsShown(tracker)) {
        ShowPart(tracker, true);
        tracker->OnOff(true);
    }
    tracker->ShowTab(QuestTapCon::TargetTab);
}

// --- Searching automatically, again and again

static const bool searchFollowsSettings = News::Hears(Refresh::Settings, [] {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (screen && screen->Npc_Reserch_) screen->Npc_Reserch_->SetSearch();
});
void Npc_Reserch::SetSearch() {
    if (ReserchData::AR_Active())
        AutoReserch();
    else
        CancelReserch();
}
void Npc_Reserch::AutoReserch() {
    // Stopping the old routine first keeps two from running side by side.
    CancelReserch();
    // runs on GameMain, since this object is hidden while another tab is open
    Game().Start(_AutoReserch, IEAutoReserch_NoMiss());
}
void Npc_Reserch::CancelReserch() {
    Game().Stop(_AutoReserch);
}

// The routine runs on GameMain and can outlast this component, so each round checks self, the
// game's data and the option again before it searches.
Routine Npc_Reserch::IEAutoReserch_NoMiss() {
    const Ref<Npc_Reserch> self = this;
    while (self && GameMain::Instance && Game()._ReserchData && Game()._PlayData && Game()._ReserchData->AR_Active()) {
        auto left = [] { return Game()._PlayData->_SerchButtonCool - Clock::RealTime(); };
        // The player may have searched by hand shortly before. After the wait, the loop checks its
        // conditions anew, as they may have changed.
        if (left() > 0) {
            co_await RealSeconds(left());
            continue;
        }
        ClickReserch(true);
        // Waits for the longer of the two times: with about 3 seconds of pause left, a setting of
        // 10 waits 10 and a setting of 1 waits about 3. Otherwise the next search would fall into
        // the pause.
        co_await RealSeconds(std::max(static_cast<float>(Game()._ReserchData->AR_Time()), left()));
    }
}
