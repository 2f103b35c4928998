// Who is still in view, who attacks, and marks that are updated for many at once.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/News.h"
#include "game/rules/SiegeRules.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/Fighting.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/ShutGates.h"

namespace {

// Calls act for the objects that are of this kind and skips the others. It walks the dictionary
// itself, not a copy, so act must not add or remove objects.
template <typename Kind, typename Act>
void ForEach(const Dictionary<uint32_t, Ref<Clickable>>& objects, Act act) {
    for (const auto& [unique, object] : objects)
        if (Ref<Kind> found = object.template As<Kind>()) act(*found);
}
} // namespace

// The view is a square on the screen, so on the map it stands on a corner.
bool FieldObjectManage::CheckIsometricFOV(int FOVSize, int centerX, int centerY, int targetX, int targetY) {
    // The sum and the difference of X and Y are the two axes of the turned square. With size 10
    // around (0, 0), tile (5, 5) gives 10 and 0 and is inside, while (6, 5) gives 11 and 1 and is
    // outside.
    const int along = targetX + targetY - (centerX + centerY), across = targetX - targetY - (centerX - centerY);
    return -FOVSize <= along && along <= FOVSize && -FOVSize <= across && across <= FOVSize;
}

// Removes the objects that are outside the view around the player's tile. It goes by the keys and
// looks each one up again, so an object that went away in the meantime is skipped.
void FieldObjectManage::FOVProcess() {
    const int size = Game().gameOption->fieldOfViewX;
    const Int3 center = GetMyPC()->finaltilexy;
    for (uint32_t unique : liveFieldDic.Keys()) {
        const Ref<Clickable> object = liveFieldDic.Get(unique);
        if (!object) continue;
        const Int3 tile = object->finaltilexy;
        if (CheckIsometricFOV(size, center.X, center.Y, tile.X, tile.Y)) continue;
        const Ref<Character> character = object.As<Character>();
        const Ref<NPC> npc = object.As<NPC>();
        // A shut gate still blocks the way while it is out of view.
        const bool isThere = character && !character->IsFading() && character->deadOrAlive == DeadOrAlive::ALIVE;
        // Only living characters that aren't fading have tiles to settle here, and this comes
        // before the removal, while their tile and size are at hand. Gates are handed to
        // ShutGates, and the others free their tiles.
        if (isThere && npc && SiegeRules::IsGate(npc->Index()))
            ShutGates::Keep(*npc);
        else if (isThere)
            _OccupiedManage.RemoveOccupiedBlocks(unique, tile, character->tileSize);
        RemoveFieldObject(unique);
    }
}

// Rounds down to tenths of a tile: a way of (1, 1, 0) is 1.414 long and gives 1.4. Height counts
// too. The squares are taken as double, so that long ways don't overflow an int.
float FieldObjectManage::DistanceInTiles(const Int3& a, const Int3& b) {
    const Int3 way = a - b;
    const double distance = std::sqrt(double(way.X) * way.X + double(way.Y) * way.Y + double(way.Z) * way.Z);
    return static_cast<float>(std::floor(distance * 10) * 0.1);
}
// The same place in both lists belongs to one find, so entries must be added and removed in pairs.
void FieldObjectManage::AddSearched(const Ref<Clickable>& found, float distance) {
    list_Research.Add(found);
    list_ReserchDistance.Add(distance);
}
void FieldObjectManage::RemoveSearched(int place) {
    list_Research.RemoveAt(place);
    list_ReserchDistance.RemoveAt(place);
}
// Measures the distances anew after a move. The order of the finds stays as it is, and listeners
// hear nothing when there are none.
void FieldObjectManage::Reserch_DistanceCheck() {
    if (list_Research.Empty()) return;
    const Int3 own = GetMyPC()->finaltilexy;
    for (int i = 0; i < list_Research.Count(); ++i)
        list_ReserchDistance[i] = DistanceInTiles(list_Research[i]->finaltilexy, own);
    FieldNews::SearchedMoved.Fire();
}

// Notes an attacker with the time at which the entry runs out, or drops it. A repeated attack sets
// a later time. Listeners are told before the object is looked up, so the list changes even for an
// attacker who is no longer on the field.
void FieldObjectManage::AttackerSet(bool bAdd, uint32_t aUnique) {
    if (bAdd) {
        lastAttackedAt = Clock::GameTime();
        dic_Attacker.Set(aUnique, lastAttackedAt + AttackerSeconds);
    } else {
        dic_Attacker.Remove(aUnique);
    }
    FieldNews::AttackersChanged.Fire();
    const Ref<Clickable> object = liveFieldDic.Get(aUnique);
    if (!object)
        Log::Error("AttackerSet : delete attacker, can't find unique :{}", aUnique);
    else if (Ref<PC> player = object.As<PC>(); player && player->myType == CharacterType::PC) // monsters have no mark
        player->AttackerMarkOnOff(bAdd);
}

// Leaves out attackers who aren't on the field, whom AttackerSet would note and log.
void FieldObjectManage::SetAttackerList(uint32_t aUnique) {
    if (liveFieldDic.Contains(aUnique)) AttackerSet(true, aUnique);
}

void FieldObjectManage::SetNpcQuestIcon() {
    ForEach<NPC>(liveFieldDic, [](NPC& npc) { npc.SetNpcQuestUI_New(); });
    News::Tell(Refresh::Wanted);
}
// It is registered at program start, so news can come before there is a field; then there is
// nothing to mark.
static void MarkAnew() {
    if (const auto& field = Game()._FieldObjectManage) field->SetNpcQuestIcon();
}
// A new level may have opened quests.
static const bool marksFollow[] = {News::Hears(Refresh::Level, MarkAnew), News::Hears(Refresh::Goals, MarkAnew)};

// The marks are set before the event fires, so listeners already find the new ones.
void FieldObjectManage::PCMunpaIconUpdate() {
    ForEach<PC>(liveFieldDic, [](PC& player) { player.SetMunpaMark(); });
    FieldNews::PartyMoved.Fire();
}

void FieldObjectManage::PCPartyIconUpdate() {
    ForEach<PC>(liveFieldDic, [](PC& player) { player.SetPartyMark(); });
    FieldNews::PartyChanged.Fire();
}

void FieldObjectManage::RenewNameColours() {
    ForEach<PC>(liveFieldDic, [](PC& player) { FieldNews::RoleChanged.Fire(player); });
}
// The value only serves to register the listener at program start. The field is looked up at each
// event, as it needn't exist yet at registration.
static const int coloursDependOnPlace =
    FieldNews::PlaceEntered.Add([](const InnerMapInfo&) { Game()._FieldObjectManage->RenewNameColours(); });

// Does nothing if the number belongs to no player on the field.
void FieldObjectManage::SetVillain(uint32_t FieldUnique, bool IsVillain) {
    if (Ref<PC> player = liveFieldDic.Get(FieldUnique).As<PC>()) player->SetKWANGSALIcon(IsVillain);
}
