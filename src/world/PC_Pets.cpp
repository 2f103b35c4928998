// Guardians that walk with a player.
#include "engine/Random.h"
#include "game/GameOption.h"
#include "map/EffectEndEvent.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "world/Model.h"
#include "world/ModelSocket.h"
#include "world/PC.h"
#include "world/Pet.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"
#include "world/field/PetManage.h"

#include <span>

// --- Guardians. Whoever shows one calls ShowGuardian. For each of its bodies the field (AddApply_SinSu) then tells the
// player to take it (SetSummonSinSu_New), and its pet comes in place of another (SetSummonSinSu_New_Two, CreatePet).

void PC::ShowSinsuAppear() {
    // The first place is enough to go by, because ShowGuardian gives the same guardian to each
    // place that has a body.
    if (showSinsu) Appear_Summon(Arr_SummonSinSu[0].iSinSuID);
}

void PC::Appear_Summon(int guardian) {
    // Only the player's own character gets the chosen skin here; with 0 the others show the
    // guardian's own look.
    const int skin = myType == CharacterType::YOU ? Game()._iSinsu_SkinIndex : 0;
    ShowGuardian(guardian, skin, Arr_SummonSinSu[0]._i32SinsuAwaken);
}

void PC::ShowGuardian(int guardian, int skin, int step) {
    // A skin has a row of its own in the table, and that row decides how many bodies there are.
    const int look = skin != 0 ? skin : guardian;
    const _TextData_SinSuInfo* row =
        guardian != 0 ? TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(look) : nullptr;
    // Without a row, as for guardian 0 or an unknown look, there are no bodies, and the loop below
    // empties every place.
    const int bodies = row ? row->strSinSu_Model.Count() : 0;
    FieldObjectManage& field = *Game()._FieldObjectManage;
    for (int slot = 0; slot < Arr_SummonSinSu.Count(); ++slot) {
        const bool isThere = slot < bodies;
        // Places beyond the last body get guardian 0, which sends away pets left from a guardian
        // with more bodies. With two bodies, places 0 and 1 are filled and the others emptied.
        field.AddApply_SinSu(isThere ? guardian : 0, isThere ? skin : 0, unique, slot, SinsuType::ShowType, step);
    }
}

// Removes the pets of this place, and entries of pets that no longer exist.
static void DismissPetsAt(PC& player, int place, bool fade) {
    // The copy keeps hold of the pets, so they can leave the player's list before DestroyPet is
    // called on them.
    const List<Ref<Pet>> all = player.list_myPet;
    player.list_myPet.RemoveAll([&](const Ref<Pet>& pet) { return !pet || pet->_i32DataArr == place; });
    for (const Ref<Pet>& pet : all)
        if (pet && pet->_i32DataArr == place) pet->DestroyPet(fade);
}

void PC::SetSummonSinSu_New(int sid, int skinindex, int i32DataArr, SinsuType sinsuType) {
    // The place keeps its iSinSuID, so ShowSinsuAppear can still ask for the same guardian later.
    // A place out of range simply matches no pet.
    if (sid == 0) return DismissPetsAt(*this, i32DataArr, true);
    const bool isShown = sinsuType == SinsuType::ShowType;
    const std::span<SinSu_SummonInfo> seen = Arr_SummonSinSu, unseen = Arr_SummonSinSu_NoneShow;
    const std::span<SinSu_SummonInfo> places = isShown ? seen : unseen;
    if (i32DataArr < 0 || i32DataArr >= std::ssize(places)) return Log::Error("A guardian has no place {}", i32DataArr);
    if (!TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo.Contains(sid)) return;
    places[static_cast<size_t>(i32DataArr)].iSinSuID = sid;
    // Guardians of the other kind are only noted in their array and get no pet. A skin below 1
    // means the guardian's own look: sid 5 with skin 0 gives look 5.
    if (isShown) SetSummonSinSu_New_Two(skinindex < 1 ? sid : skinindex, i32DataArr);
}

void PC::SetSummonSinSu_New_Two(int look, int i32DataArr) {
    // The server sends the guardian again on each map. Then the pet is only made anew, and doesn't fade.
    const bool isNew = std::ranges::none_of(
        list_myPet, [&](const Ref<Pet>& pet) { return pet && pet->_i32DataArr == i32DataArr && pet->Index == look; });
    // isNew has to be known before this, which takes the pet it was compared with off the list.
    DismissPetsAt(*this, i32DataArr, isNew);
    // Stands after the dismissal, so a player whose guardians are switched off loses the old pet
    // as well.
    if (!showSinsu || IsSeenPlainly()) return;
    CreatePet(look, isNew, i32DataArr);
    // OnMove lets pets follow in the order of this list, but CreatePet adds at its end. If place 0
    // is renewed while place 1 stays, the list reads 1, 0 until it is sorted. No entry is null
    // here, as DismissPetsAt has dropped those.
    std::stable_sort(list_myPet.begin(), list_myPet.end(),
                     [](const Ref<Pet>& a, const Ref<Pet>& b) { return a->_i32DataArr < b->_i32DataArr; });
}

// A glow around an awakened guardian, by its step of awakening.
static void ShowAwakening(Pet& pet, int index, int step) {
    if (!TextDataHolder::GetTextData_Define().HasAwakeningEffects()) return;
    const _TextData_SinSuInfo* row = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(index);
    // A step without an entry in the list means no glow.
    if (!row || !row->List_AwakenEffect.Has(step)) return;
    pet.Effect_Awaking = Game().OutPoolEffect4Pet(&pet, row->List_AwakenEffect[step], pet.PetInfo->centerPos);
    const Ref<Model> body = pet._ModelSocket->_Model;
    Ref<SceneObject> place = pet._ModelSocket->Object().FindBelow("EffectCon");
    // Models without an "EffectCon" carry the glow on the body itself.
    if (!place && body) place = &body->Object();
    if (!pet.Effect_Awaking || !place) return;
    SceneObject& effect = pet.Effect_Awaking->Object();
    effect.SetParent(place, Keep::Local);
    effect.SetLocalPosition({0, 0.1f, 0});
    effect.SetLocalRotation(Quaternion::Euler(1, 1, 1));
}
void PC::CreatePet(int index, bool bJustSelect, int i32DataArr) {
    FieldObjectManage& field = *Game()._FieldObjectManage;
    // A player who isn't in the field gets no pet.
    if (!field.liveFieldDic.Contains(unique)) return;
    const std::shared_ptr<PetInfo> info = Game().petManage->GetPetInfo(index, myType);
    if (!info) return Log::Error("Unknown Pet index : {}", index);
    const Ref<Pet> pet = field.PetPoolManager->OutPool("Tavrin_Pet", {}, {})->GetComponent<Pet>();
    pet->PetInfo = info;
    pet->SetPos(info->centerPos);
    constexpr int Near = 3; // tiles
    const List<Int3> around = Game().ComputeAroundTile(Near, finaltilexy);
    // The place also serves as index into the tiles nearby, so that several bodies don't appear on
    // the same one. If there are too few tiles, the pet starts on the player's own.
    pet->Init(index, around.Has(i32DataArr) ? around[i32DataArr] : finaltilexy, info->IsFlying, i32DataArr, myType);
    list_myPet.Add(pet);
    if (deadOrAlive == DeadOrAlive::DEAD) pet->OnDie();
    pet->CreatePet(bJustSelect);
    // All bodies glow by the step of the first place.
    ShowAwakening(*pet, index, Arr_SummonSinSu[0]._i32SinsuAwaken);
}

void PC::ClearSetSummonSinSu() {
    for (int slot = 0; slot < Arr_SummonSinSu.Count(); ++slot) SetSummonSinSu_New(0, 0, slot, SinsuType::ShowType);
}

// Gives the pets back to the pool at once, without the fade of ClearSetSummonSinSu, and also
// resets the places, which that method leaves filled.
void PC::PetRemove() {
    for (const Ref<Pet>& pet : list_myPet) {
        if (!pet) continue;
        pet->OnRemove();
        Game().PoolPetObject(&pet->Object());
    }
    for (SinSu_SummonInfo& slot : Arr_SummonSinSu) slot.Init();
    for (SinSu_SummonInfo& slot : Arr_SummonSinSu_NoneShow) slot.Init();
    list_myPet.Clear();
}

// --- Pets walk where the player has walked, one behind the other, and spread out when it stands.

void PC::OnMove(const Int3& left, float speed) {
    Character::OnMove(left, speed);
    // The trail holds the tiles left behind, the newest first, and is cut to one for each pet.
    // With two pets, after leaving A, B and C it is C, B: the first pet goes to C, the second to
    // B. A tile already at the front isn't added again, or both would walk to it.
    if (LinkList_MoveHistory.Empty() || LinkList_MoveHistory[0] != left) {
        LinkList_MoveHistory.Insert(0, left);
        if (LinkList_MoveHistory.Count() > list_myPet.Count())
            LinkList_MoveHistory.RemoveAt(LinkList_MoveHistory.Count() - 1);
    }
    Ref<SceneObject> ahead = centerPos;
    for (int i = 0; i < LinkList_MoveHistory.Count() && i < list_myPet.Count(); ++i) {
        Pet& pet = *list_myPet[i];
        // The first pet attends to the player, each further one to the pet before it.
        pet.Set_Attantion(ahead);
        constexpr float CatchesUp = 1.5f;
        pet.Move(LinkList_MoveHistory[i], speed * CatchesUp);
        ahead = pet.centerPos;
    }
}

void PC::OnStandby() {
    if (callOnStandby) callOnStandby();
    CancelDelayed("PetMoveMyAroundNoInit");
    // With more tasks waiting he will not stand for long, so the pets aren't spread yet.
    if (taskQueue.Empty() && GameMain::Instance && Game().gameOption)
        After("PetMoveMyAroundNoInit", Game().gameOption->finTime_PetAround);
}

void PC::PetMoveMyAround(bool bInit) {
    CancelDelayed("PetMoveMyAroundNoInit");
    // While the player is on the move, a routine that is already running is left alone.
    if (!IsStandby()) return;
    Stop(_IE_PetMoveMyAround);
    if (!list_myPet.Empty() && Object().ActiveInHierarchy()) Start(_IE_PetMoveMyAround, PlacePets(bInit));
}

// Pets that stand beside the player stay; each of the others goes to a tile around him that is free, or to his own.
static void SpreadPets(PC& player) {
    const Int3 middle = player.finaltilexy;
    List<Int3> free = Game().GetAroundTile(middle);
    List<Ref<Pet>> strays;
    for (const Ref<Pet>& pet : player.list_myPet) {
        const Int3 at = pet->targetTilexy;
        const int distance = std::abs(at.X - middle.X) + std::abs(at.Y - middle.Y);
        // Counts steps along both axes: a diagonal neighbour is at 2 and stays, as does a pet two
        // tiles off in a straight line. One on the player's own tile is at 0 and has to move.
        if (distance > 0 && distance <= 2)
            free.Remove(at);
        else
            strays.Add(pet);
    }
    // Needs a second pass, because the tiles of all pets that stay must be off the list before a
    // stray picks one.
    for (const Ref<Pet>& pet : strays) {
        Int3 to = middle;
        if (!free.Empty()) {
            const int chosen = Random::Range(0, free.Count());
            to = free[chosen];
            free.RemoveAt(chosen);
        }
        pet->Move(to, player.GetMovementSpeed());
    }
}
Routine PC::PlacePets(bool bInit) {
    co_await NextFrame();
    for (const Ref<Pet>& pet : list_myPet) pet->Set_Attantion(nullptr);
    if (!bInit) SpreadPets(*this); // with bInit they stay where they came
    if (deadOrAlive == DeadOrAlive::DEAD)
        for (const Ref<Pet>& pet : list_myPet) pet->OnDie();
    // The next walk starts a new trail; otherwise pets would be sent to tiles from before this
    // stop.
    LinkList_MoveHistory.Clear();
}
