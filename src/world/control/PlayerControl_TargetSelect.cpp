// What a touch on the field means: somebody to fight or talk to, an item to pick up, or a place to go to.
#include "world/control/PlayerControl.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "engine/ui/Input.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "engine/world/Physics.h"
#include "engine/world/TileGrid.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/QuestRecords.h"
#include "game/rules/AttackRules.h"
#include "game/state/OperatorModes.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapObject.h"
#include "protocol/MapRules.h"
#include "protocol/ThingsOnGround.h"
#include "protocol/enums/Quests.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/FieldItem.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Gathering.h"
#include "world/control/PickingObject.h"
#include "world/control/PressedTile.h"
#include "world/control/TileOnGround.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr float RayLength = 1000;

// If a touch hits several objects in one place, it means the one with the highest of these.
enum Meant {
    // Also the score that FindRaybyScore starts from, so an object with it can't be chosen, even
    // if it is the only one hit.
    Never = -1,
    OtherPlayer = 10,
    Monster = 25,
    Attacker = 50,
    OtherAttacker = 100,
    Townsman = 150,
    Thing = 200
};

// The order of the checks matters: a dead NPC drops out before its row is read, a townsman keeps
// his score even if he counts as an attacker, and the own character is sorted out before the test
// for PC, which would take him for another player. What is neither NPC nor player counts as a
// thing.
int ScoreOf(const Clickable& object) {
    const bool isAttacker = Game().autoPlay && Game().autoPlay->CheckAttacker(object.unique);
    if (const auto* npc = dynamic_cast<const NPC*>(&object)) {
        if (npc->deadOrAlive == DeadOrAlive::DEAD) return Never;
        const _TextData_NPCInfo_New* row = npc->Row();
        if (row && ServesPlayers(row->iNPC_Function)) return Townsman;
        return isAttacker ? Attacker : Monster;
    }
    if (object.myType == CharacterType::YOU) return Never;
    if (dynamic_cast<const PC*>(&object)) return isAttacker ? OtherAttacker : OtherPlayer;
    return Thing;
}

// Whether it belongs to nobody, or to the own character.
bool IsFree(const Clickable& target) {
    // Needs the own character as soon as the target has an owner, since his number is compared
    // then.
    return target.ownerUnique == 0 || target.ownerUnique == OwnCharacter()->unique;
}
// The same with somebody of his party, and with any of them.
bool CheckPartyUnique(const Clickable& target) {
    return Game().CheckPartyFieldUnique(target.ownerUnique);
}
bool CheckOwner(const Clickable& target) {
    return IsFree(target) || CheckPartyUnique(target);
}

bool IsNPCOurSide(const Ref<NPC>& npc) { // false for whoever is no NPC
    return npc && npc->IsOnOwnSide();
}

// What stands there.
List<RayHit> HitsAt(const Ray& ray, const Vector2& point) {
    static const uint32_t layers = Layers::Mask({"Player", "NPC", "FieldItem"});
    List<RayHit> hits = Physics::All(ray, RayLength, layers);
    // The camera is fetched only if the first ray hit nothing, so a direct hit is never replaced
    // by a neighbour. Without a camera the empty list is returned.
    const Ref<Camera> camera = hits.Empty() ? Camera::Main() : nullptr;
    if (!camera) return hits;
    return Physics::All(camera->ScreenRay({point.X, point.Y - 0.5f}), RayLength, layers); // just beside it
}

// Empty if the ray misses the terrain, or while no map with a grid is loaded; the touch then names
// no place.
std::optional<Int3> TileUnder(const Ray& ray) {
    const std::optional<RayHit> ground = Physics::Nearest(ray, RayLength, DEFINE::LAYERMASK_TERRAIN());
    const Ref<MapObject> map = MapObject::Loaded();
    if (!ground || !map || !map->_Grid) return std::nullopt;
    return map->_Grid->WorldToCell(ground->Point);
}

// A state such as petrification protects him, so that he can't be selected.
bool IsProtected(const Clickable& target) {
    // Whatever isn't a Character has no such states, gets reason 0 and stays selectable.
    const auto* character = dynamic_cast<const Character*>(&target);
    const int reason = character ? character->StatesAgainstChoosing() : 0;
    if (reason != 0) Log::Info("타겟 불가능 대상 : {}", reason);
    return reason != 0;
}

} // namespace

// --- Touches

void PlayerControl::OnMouseUp_New() {
    if (Game()._bCamera_Action) return;
    const Ref<Camera> camera = Camera::Main();
    // Erasing tells whether the pointer was noted as over the interface and forgets the note in
    // the same step, so the next touch with that number starts afresh.
    const auto end = [&](int pointer, const Vector2& point) {
        // A touch that began over the interface belongs to the interface.
        const bool isOverInterface = PointOverGameObjectList.erase(pointer) != 0;
        if (!isOverInterface && camera) ProcessMouseUp(camera->ScreenRay(point), point);
    };
    for (const Touch& touch : Input::Touches())
        if (touch.Phase == TouchPhase::Ended) end(touch.Finger, touch.Position);
    // The mouse counts only while there are no touches; otherwise a tap that is also reported as a
    // mouse button would be handled twice.
    if (Input::Touches().Empty() && Input::WentButtonUp(PointerButton::Left))
        end(MouseOverInterface, Input::MousePosition());
}

// Objects go before the ground: a tile is looked for only if no object scored, the joystick isn't
// in use and touching the ground is allowed. Both parts may stay empty.
PlayerControl::Meaning PlayerControl::MeantBy(const Ray& ray, const Vector2& point) {
    const List<RayHit> rayHits = HitsAt(ray, point);
    if (const Ref<Clickable> hit = FindRaybyScore(rayHits)) return {.Who = hit};
    return {.Tile = !joystickclicked && groundTouch ? TileUnder(ray) : std::nullopt};
}
void PlayerControl::ProcessMouseUp(const Ray& ray, const Vector2& point) {
    Pressed.Fire();
    const Meaning meant = MeantBy(ray, point);
    if (meant.Who) {
        _IsTile = false;
        ProcessObjClick(meant.Who);
    } else if (meant.Tile) {
        ProcessTileClick(*meant.Tile);
    }
    // Runs even if the touch meant nothing, so a target or destination that is already set is
    // still acted on.
    ProcessMouseUp_AfterAct(true);
}

Ref<Clickable> PlayerControl::FindRaybyScore(const List<RayHit>& hits) {
    Ref<Clickable> best;
    int bestScore = Never;
    for (const RayHit& hit : hits) {
        const Ref<Clickable> object = hit.Object ? hit.Object->GetComponent<Clickable>() : nullptr;
        const int score = object ? ScoreOf(*object) : Never;
        // On equal scores the earlier hit stays. With hits of 10, 200 and 25 the second replaces
        // the first, and the third is passed over.
        if (score <= bestScore) continue;
        best = object;
        bestScore = score;
    }
    return best;
}

// Decides without changing anything. Players and items have no row and therefore count as
// opponents, as do gathered NPCs. The own side is asked before ownership, so such an NPC can be
// selected whoever it belongs to. Only an NPC with a row that is neither gathered nor fought gets
// as far as Talk.
PlayerControl::Deed PlayerControl::DeedOn(const Ref<Clickable>& target) {
    const Ref<NPC> npc = target.As<NPC>();
    const _TextData_NPCInfo_New* row = npc ? npc->Row() : nullptr;
    if (npc && !row) return Deed::None;
    const bool isGathered = row && row->bIsLifeNPCType();
    const bool isOpponent = !row || isGathered || AttackRules::IsFightAble(*row);
    if (isOpponent && IsNPCOurSide(npc)) return Deed::Select;
    if (isOpponent) {
        if (!isTargetMine(target)) return Deed::None;
        if (target->myType == CharacterType::FIELDITEM) return Deed::PickUp;
        return isGathered ? Deed::Gather : Deed::Fight;
    }
    return Deed::Talk;
}

void PlayerControl::ProcessObjClick(const Ref<Clickable>& clickable) {
    if (!clickable) return;
    const Ref<NPC> npc = clickable.As<NPC>();
    // The row is needed further down, where Talk reads its index without asking again.
    if (npc && !npc->Row()) return Log::Warning("No row of the NPC table : {}", npc->Index());
    switch (const Deed deed = DeedOn(clickable)) {
    case Deed::None: return;
    case Deed::Fight:
    case Deed::Gather:
    case Deed::PickUp:
        if (clickable != targetclickable) return SetClickedTarget_New(clickable);
        // Protection is checked again, since the state may have come after the first touch
        // selected the target.
        if (!IsProtected(*clickable)) ActOnSelected();
        return;
    case Deed::Select:
    case Deed::Talk:
        if (Game().bautoQuest) return ToastWords("UI.AutoQuest.Process.NpcTalkDisabled");
        ClearAllAction(); // also if he can't be selected now
        SetClickedTarget_New(clickable);
        if (deed == Deed::Talk) GameScreen::Talk(npc->Row()->iNPC_Index, npc->unique);
    }
}
// For a target that was chosen without a ray: it takes the same way as a touched one, including
// the step that starts the act.
void PlayerControl::ProcessObjClick_FromOut(const Ref<Clickable>& clickable) {
    ProcessObjClick(clickable);
    ProcessMouseUp_AfterAct(true);
}

void PlayerControl::ProcessTileClick(const Int3& tile) {
    _IsTile = true;
    PressedTile::Told.Fire(tile);
    ClearAllAction();
    Game().vecSavePos = tile;
    SetFinalDest(tile);
    Game().TellIfCourtIsClosed(tile);
    // In this mode the destination is set all the same; only the mark and the effect on the ground
    // are left out.
    if (Game().bOperator[OperatorMode::WithoutHimself]) return;
    // One mark is made at the first need, as a child of this object, and moved from then on.
    Ref<PickingObject> mark = Object().GetComponentInChildren<PickingObject>(true);
    if (!mark) mark = Templates::Make<PickingObject>("PickingObject", &Object());
    mark->SetClick(true, tile);
    const Vector3 place = TileOnGround::MiddleOf(tile) + Vector3(0, 0.2f, 0);
    Game().OutPoolEffect(nullptr, "UI_EFF_Touch_d", place, {}, Vector3::One, true);
}

// A postponed step is cancelled before acting now, or it would come as a second one soon after.
void PlayerControl::ProcessMouseUp_AfterAct(bool bCheckJoystick) {
    if (HaveWeActTarget() == NoTarget || !CanAct() || (bCheckJoystick && joystickclicked)) return;
    CancelDelayed("DelayedContinueAct");
    ActNext();
}

// --- Selecting. The first touch selects, the second one acts.

void PlayerControl::SetClickedTarget(const Ref<Clickable>& target) {
    SetTargetClickable(target);
    target->ShowOutLine();
}
void PlayerControl::SetClickedTarget_New(const Ref<Clickable>& target) {
    // A protected target is turned away before ClearAllAction, so here the earlier selection
    // survives the touch.
    if (IsProtected(*target)) return;
    if (target == targetclickable) return SetAlterDest({});
    ClearAllAction();
    SetClickedTarget(target);
    // _NpcInfo reads the current selection, so this has to come after the new target is set.
    if (_NpcInfo() && _NpcInfo()->bIsLifeNPCType()) Gathering::Get().RefuseLifeAction();
}

// Only prepares the act and presses the button. The act itself starts in ProcessMouseUp_AfterAct,
// which both callers of ProcessObjClick run next. An item that the grade limit refuses leaves
// everything as it was.
void PlayerControl::ActOnSelected() {
    const Ref<Clickable> target = targetclickable;
    if (!ItemPickUp_Check(target)) return Log::Info("아이템 수동 획득 설정으로 인한 return처리");
    SetAlterDest({});
    if (target->myType == CharacterType::PC && Game().bPkMode()) {
        target->isOurSide = false;
        target->ChangeOutlineColor();
    }
    SetActButton(true);
}

// Another target is only selected; the same one again is attacked, by way of AttackToggle_New with
// its riding check.
void PlayerControl::ReserchTarget(const Ref<Clickable>& target) {
    if (targetclickable != target) {
        ClearAllAction();
        return SetClickedTarget(target);
    }
    SetAlterDest({});
    AttackToggle_New(true);
}

// Null if nothing is selected, if the target is no NPC, or if the NPC has no row.
const _TextData_NPCInfo_New* PlayerControl::_NpcInfo() const {
    const Ref<NPC> npc = targetclickable.As<NPC>();
    return npc ? npc->Row() : nullptr;
}

PlayerControl::TargetType PlayerControl::GetTargetType() {
    // A destination hides the selected target, so a character with both is on his way to a tile.
    // Int3() stands for no destination.
    if (finaldest != Int3()) return TileTarget;
    if (!targetclickable) return NoTarget;
    if (targetclickable->myType == CharacterType::FIELDITEM) return ItemTarget;
    return _NpcInfo() && _NpcInfo()->bIsLifeNPCType() ? LifeActionTarget : CharacterTarget;
}

void PlayerControl::FindNextTarget_New() {
    constexpr int FirstQuestWithIt = 6; // of the story
    // Kept before ClearAllAction, because the search below is told which target came before.
    const Ref<Clickable> before = targetclickable;
    ClearAllAction();
    // Without a main quest the index counts as 0, so the message appears: quest 5 is still
    // refused, quest 6 searches.
    const int quest = Game().mainQuest ? Game().mainQuest->iQuestIndex : 0;
    if (quest < FirstQuestWithIt) return ToastWords("UI.PlayerControl.ERROR.MSG.7");
    if (!Game().autoPlay->AppointNextTarget(before, true)) ToastWords("UI.PlayerControl.ERROR.MSG.8");
}

void PlayerControl::FindNextTarget() {
    if (!controlLock) FindNextTarget_New();
}

// --- Whose it is

bool PlayerControl::BelongsToOthers(const Ref<Clickable>& target) {
    if (target->myType == CharacterType::FIELDITEM)
        return !MayTake({.IsFree = IsFree(*target),
                         .IsOfParty = CheckPartyUnique(*target),
                         .PartyShares = Game().ShareMethod_Auto == 1});
    const Ref<NPC> npc = target.As<NPC>();
    // Another player belongs to nobody, and a shared NPC is open to all. An NPC without a row
    // isn't taken for shared and goes on to the check of its owner.
    if (!npc || (npc->Row() && npc->Row()->IsShared())) return false;
    const std::shared_ptr<MapInfo> map = CurrentMap();
    // Without a map the owner alone decides. If the own number is 3 and the owner is 7, the
    // monster belongs to others unless 7 is in the party.
    return !(map && MapRules::SharesMonsters(map->MapType)) && !CheckOwner(*target);
}

bool PlayerControl::isTargetMine(const Ref<Clickable>& target) {
    if (!target) return false;
    // Ownership of an NPC counts only while the autoplay exists and has its manner set; otherwise
    // any NPC may be joined in on. Items and players go through BelongsToOthers in either case.
    const bool joinsOthers = target.As<NPC>() && (!Game().autoPlay || !Game().autoPlay->manner);
    return joinsOthers || !BelongsToOthers(target);
}
