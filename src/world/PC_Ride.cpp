// Mounts, and the flags that they carry.
#include "art/RankLooks.h"
#include "art/field/Figure.h"
#include "game/rules/RideRules.h"
#include "map/FlagMarkShaderTest.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "world/CharacterTask.h"
#include "world/Model.h"
#include "world/PC.h"
#include "world/Sockets.h"

namespace {
// The mount that a player is seen on; null without one. wanted: rather that of this tablet, unless it is 0.
const _TextData_MapaeInfo* SeenMount(const PC& player, int wanted = 0) {
    // Another player's mount comes from horseSkinIndex unless the caller names one: wanted 0 with
    // horseSkinIndex 12 gives tablet 12, wanted 7 gives 7.
    const int ofOther = wanted != 0 ? wanted : player.horseSkinIndex;
    // For the own character horseSkinIndex plays no part: wanted goes through TabletOfLook, even
    // when it is 0.
    const int tablet = player.myType == CharacterType::YOU ? TabletOfLook(wanted) : ofOther;
    return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(tablet);
}

// Null if the socket, its model or the Figure on that model is missing, so callers needn't test
// these one by one.
Ref<Figure> FigureOn(const Ref<ModelSocket>& socket) {
    return socket && socket->_Model ? socket->_Model->GetComponent<Figure>() : nullptr;
}

// A mount, or its flag, runs where the rider looks.
void FaceAsRider(ModelSocket& part, const ModelSocket& rider) {
    part.Object().SetRotation(rider.Object().Rotation());
    part.SetRunType(ModelSocket::Runs);
}

// A rider is drawn together with his mount and its flag.
void Seat(const PC& player) {
    // Both links are written on every call, so getting off or losing the flag clears the old ones.
    // The models must already be on their sockets, because the figures are taken from there.
    const Ref<Figure> rider = FigureOn(player._ModelSocket);
    if (!rider) return;
    rider->Mount = player.IsHorse() ? FigureOn(player._HorseModelSocket) : nullptr;
    rider->Flag = player.IsHorse() ? FigureOn(player._FlagModelSocket) : nullptr;
}
} // namespace

void PC::SetHorse(bool Horseindex, int ridedHordeIndex, int SkinIndex) {
    GetHorseModel(SkinIndex);
    // Asked before the task is added, since the queue is never empty afterwards. A task that joins
    // others waits for its turn; one that finds the queue empty has to be started here.
    const bool isFree = taskQueue.Empty();
    taskQueue.Add(std::make_shared<TaskRide>(Horseindex, ridedHordeIndex, SkinIndex));
    if (isFree) OnNextTask();
}

void PC::SetRide(bool Horseindex, int horseSkinIdx) {
    // Has to be known before the base class takes over the new state. Somebody who was on foot
    // already doesn't count as getting off, so OffHorse isn't called for him.
    const bool getsOff = IsHorse() && Horseindex == OnFoot;
    Character::SetRide(Horseindex, horseSkinIdx);
    ShowMount(horseSkinIdx);
    SetCollider();
    if (IsHorse())
        OnHorse();
    else if (getsOff)
        OffHorse();
}

void PC::OffHorse() {
    if (deadOrAlive == DeadOrAlive::ALIVE) SetModel(); // its look may have changed on the mount
}

void PC::OnHorse() {
    Dress();
    // Dress sees to the rider; the sockets of mount and flag are told here whose they are and how
    // they react to a click. Either may be missing.
    for (const Ref<ModelSocket>& socket : {_HorseModelSocket, _FlagModelSocket}) {
        if (!socket) continue;
        socket->SetPlayer(_bPlayer);
        socket->ClickObject(_bOutLine, HasRingOfFriends());
    }
}

void PC::ShowMount(int skin) {
    if (!IsHorse()) {
        // On foot the mount's model is given back, and FlagAppear then does the same for the flag
        // and unlinks both from the rider.
        if (_HorseModelSocket) _HorseModelSocket->Release();
        return FlagAppear();
    }
    if (!_HorseModelSocket) return;
    _ModelSocket->SetRide(true);
    // Skin 0 keeps the name that was found before, for example by SetHorse.
    if (skin != 0) GetHorseModel(skin);
    _HorseModelSocket->SetModel(MODEL_TYPE::HORSE, horseModelName, false);
    FaceAsRider(*_HorseModelSocket, *_ModelSocket);
    // Comes after the mount's SetModel, because Seat, at the end of it, looks for the Figure on
    // that model.
    FlagAppear();
}

void PC::GetHorseModel(int pcHorseIdx) {
    if (myType == CharacterType::YOU) {
        // The own mount's name is kept in Game() as well; that of another player stays with him.
        horseModelName = Game().horseModelName = GetMyHorseModelName(pcHorseIdx);
        return;
    }
    const auto* mount = SeenMount(*this, pcHorseIdx);
    horseModelName = mount ? mount->strMapae_Model : "";
}

std::string PC::GetMyHorseModelName(int index) {
    const auto* mount = SeenMount(*this, index);
    if (!mount) Log::Error("말을 탔는데 말 외형 인덱스가 없다...?");
    return mount ? mount->strMapae_Model : "";
}

bool PC::HasFlag() const {
    return isFlagOn && ClanOf(this) != 0;
}
void PC::FlagAppear() {
    if (HasFlag() && IsHorse())
        FlagModelSet();
    else if (_FlagModelSocket)
        _FlagModelSocket->Release();
    // Needed in both cases: a new flag has to be linked to the rider, and a released one must not
    // stay linked.
    Seat(*this);
}

void PC::FlagModelSet() {
    if (!_FlagModelSocket) return;
    _FlagModelSocket->Release();
    _FlagModelSocket->Object().SetActive(true);
    // No skin is passed on, so another player's flag follows his horseSkinIndex, whatever skin
    // ShowMount was given. Without a row the socket stays empty, as the old flag has been released
    // by then.
    const auto* mount = SeenMount(*this);
    if (!mount) return;
    _FlagModelSocket->SetModel(MODEL_TYPE::FLAG, LookOfRank(mount->iMapae_Rank).Flag, false);
    FaceAsRider(*_FlagModelSocket, *_ModelSocket);
    if (auto mark = _FlagModelSocket->Object().GetComponentInChildren<FlagMarkShaderTest>()) PutMarkOn(*mark);
}
