// Mounts with their flags, and the camera that shows a player the boss of a raid.
#include "art/field/Figure.h"
#include "game/GameScreen.h"
#include "game/rules/RideRules.h"
#include "game/state/OwnState.h"
#include "game/state/RaidRules.h"
#include "map/FlagMarkShaderTest.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "world/CharacterTask.h"
#include "world/Model.h"
#include "world/MountFlag.h"
#include "world/PC.h"
#include "world/Sockets.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/FieldObjectManage.h"

namespace {
const _TextData_MapaeInfo* MountOf(int index) {
    return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index);
}

// The tablet whose mount a player is seen on; 0 without one.
int LookOfMount(const PC& player) {
    return player.myType == CharacterType::YOU ? TabletOfLook() : player.horseSkinIndex;
}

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
    const Ref<Figure> rider = FigureOn(player._ModelSocket);
    if (!rider) return;
    rider->Mount = player.IsHorse() ? FigureOn(player._HorseModelSocket) : nullptr;
    rider->Flag = player.IsHorse() ? FigureOn(player._FlagModelSocket) : nullptr;
}
} // namespace

void PC::SetHorse(bool Horseindex, int ridedHordeIndex, int SkinIndex) {
    GetHorseModel(SkinIndex);
    const bool isFree = taskQueue.Empty();
    taskQueue.Add(std::make_shared<TaskRide>(Horseindex, ridedHordeIndex, SkinIndex));
    if (isFree) OnNextTask();
}

void PC::SetRide(bool Horseindex, int horseSkinIdx) {
    const bool getsOff = IsHorse() && Horseindex == OnFoot;
    StandInMiddle();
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
    for (const Ref<ModelSocket>& socket : {_HorseModelSocket, _FlagModelSocket}) {
        if (!socket) continue;
        socket->SetPlayer(_bPlayer);
        socket->ClickObject(_bOutLine, HasRingOfFriends());
    }
}

void PC::ShowMount(int skin) {
    if (!IsHorse()) {
        for (const Ref<ModelSocket>& socket : {_HorseModelSocket, _FlagModelSocket})
            if (socket) socket->Release();
        return Seat(*this);
    }
    if (!_HorseModelSocket) return;
    _ModelSocket->SetRide(true);
    if (skin != 0) GetHorseModel(skin);
    _HorseModelSocket->SetModel(MODEL_TYPE::HORSE, horseModelName, false);
    FaceAsRider(*_HorseModelSocket, *_ModelSocket);
    if (_FlagModelSocket && isFlagOn)
        FlagModelSet();
    else if (_FlagModelSocket)
        _FlagModelSocket->Release();
    Seat(*this);
}

void PC::GetHorseModel(int pcHorseIdx) {
    if (myType == CharacterType::YOU) {
        horseModelName = Game().horseModelName = GetMyHorseModelName(pcHorseIdx);
        return;
    }
    const auto* mount = MountOf(pcHorseIdx != 0 ? pcHorseIdx : horseSkinIndex);
    horseModelName = mount ? mount->strMapae_Model : "";
}

std::string PC::GetMyHorseModelName(int index) {
    const int look = TabletOfLook(index);
    if (look == 0) Log::Error("말을 탔는데 말 외형 인덱스가 없다...?");
    const auto* mount = MountOf(look);
    return mount ? mount->strMapae_Model : "";
}

void PC::FlagAppear() {
    if (!_FlagModelSocket) return;
    if (!isFlagOn) {
        _FlagModelSocket->Release();
        Seat(*this);
    } else if (horseSkinIndex != 0)
        FlagModelSet();
}

void PC::FlagModelSet() {
    if (!_FlagModelSocket) return;
    _FlagModelSocket->Release();
    _FlagModelSocket->Object().SetActive(true);
    const int look = LookOfMount(*this);
    if (look == 0) return Seat(*this);
    const auto* mount = MountOf(look);
    _FlagModelSocket->SetModel(MODEL_TYPE::FLAG, MountFlagOf(mount ? mount->iMapae_Rank : 0), false);
    FaceAsRider(*_FlagModelSocket, *_ModelSocket);
    Seat(*this);
    if (auto mark = _FlagModelSocket->Object().GetComponentInChildren<FlagMarkShaderTest>()) PutMarkOn(*mark);
}

// --- Raids

void PC::DoBossRaidEnter(int index, int floor, uint32_t bossUnique) {
    Stop(BossEnterRoutine);
    BossEnterRoutine = nullptr;
    Start(BossEnterRoutine, BossRaidCameraCo(index, floor, bossUnique));
}

Routine PC::BossRaidCameraCo(int index, int floor, uint32_t bossUnique) {
    if (!IsLivingSelf()) co_return;
    const auto* floors = TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo.Find(index);
    const auto* raid = floors ? floors->Get(floor) : nullptr;
    const auto* boss = Game()._FieldObjectManage->liveFieldDic.Find(bossUnique);
    if (!raid || !boss) co_return;
    GameScreen::CloseAll();
    GameScreen::StopCameraAction();
    co_await GameScreen::CameraAction(raid->iCameraAction, &(*boss)->Object());
    if (const std::string rule = OwnState<RaidRules>().On(OwnState<RaidRules>().Here); !rule.empty())
        GameScreen::Toast(rule, true);
    if (!Game()._bCamera_Action) co_return;
    GameScreen::StopCameraAction();
    Game().basicCameraFollow->ImmediatelyPos();
}
