// Mounts with their flags, and how a character comes into the field and leaves it.
#include "art/field/Figure.h"
#include "engine/ui/Image.h"
#include "game/GameOption.h"
#include "game/GameScreen.h"
#include "game/WayBetweenMaps.h"
#include "game/rules/AttackRules.h"
#include "game/rules/RideRules.h"
#include "game/state/OwnState.h"
#include "game/state/RaidRules.h"
#include "map/EffectEndEvent.h"
#include "map/FlagMarkShaderTest.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "world/CharacterTask.h"
#include "world/FieldSounds.h"
#include "world/Model.h"
#include "world/MountFlag.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/Sockets.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/camera/CameraActionInfo.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The result may be null. Callers then use an empty model name, or rank 0 for the flag.
const _TextData_MapaeInfo* MountOf(int index) {
    return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index);
}

// The tablet whose mount a player is seen on; 0 without one.
int LookOfMount(const PC& player) {
    // The own character's look comes from TabletOfLook, that of other players from the
    // horseSkinIndex kept with them.
    return player.myType == CharacterType::YOU ? TabletOfLook() : player.horseSkinIndex;
}

bool IsLivingSelf(const Character& character) {
    if (character.myType != CharacterType::YOU || !GameMain::Instance) return false;
    Ref<Clickable> own = Game()._FieldObjectManage->liveFieldDic.Get(character.unique);
    return own && own->deadOrAlive != DeadOrAlive::DEAD;
}

// Null if the socket is missing or holds no model, so Seat can pass the result on as "nothing
// there".
Ref<Figure> FigureOn(const Ref<ModelSocket>& socket) {
    return socket && socket->_Model ? socket->_Model->GetComponent<Figure>() : nullptr;
}

// A mount, or its flag, runs where the rider looks.
void FaceAsRider(ModelSocket& part, const ModelSocket& rider) {
    part.Object().SetRotation(rider.Object().Rotation());
    part.SetRunType(ModelSocket::Runs);
}

// A rider is drawn together with his mount and its flag.
void Seat(const Character& character) {
    // These links point to the figures of the current models. So Seat has to run again after each
    // change of mount or flag, as SetRide and FlagModelSet do at their end. On foot both links
    // become null, and the rider is drawn alone.
    const Ref<Figure> rider = FigureOn(character._ModelSocket);
    if (!rider) return;
    rider->Mount = character.IsHorse() ? FigureOn(character._HorseModelSocket) : nullptr;
    rider->Flag = character.IsHorse() ? FigureOn(character._FlagModelSocket) : nullptr;
}
} // namespace

// The model name is chosen at once, but the mount itself changes only when the task gets its turn
// and StartRide calls SetRide. The next task is started only if the queue was empty; otherwise the
// task under way would be started a second time.
void Character::SetHorse(bool Horseindex, int ridedHordeIndex, int SkinIndex) {
    GetHorseModel(SkinIndex);
    bool isFree = taskQueue.Empty();
    taskQueue.Add(std::make_shared<TaskRide>(Horseindex, ridedHordeIndex, SkinIndex));
    if (isFree) OnNextTask();
}

// For other players an index of 0 means the mount they already have: with pcHorseIdx 0 and
// horseSkinIndex 12, entry 12 is looked up. The own name is also stored in the game object. A
// character that is neither keeps its name unchanged.
void Character::GetHorseModel(int pcHorseIdx) {
    if (myType == CharacterType::YOU) {
        horseModelName = Game().horseModelName = GetMyHorseModelName(pcHorseIdx);
    } else if (const PC* player = dynamic_cast<const PC*>(this)) {
        const auto* mount = MountOf(pcHorseIdx != 0 ? pcHorseIdx : player->horseSkinIndex);
        horseModelName = mount ? mount->strMapae_Model : "";
    }
}

std::string Character::GetMyHorseModelName(int index) {
    // A look of 0 is logged but doesn't end the method; if the table has no such entry, the name
    // is empty.
    const int look = TabletOfLook(index);
    if (look == 0) Log::Error("말을 탔는데 말 외형 인덱스가 없다...?");
    const auto* mount = MountOf(look);
    return mount ? mount->strMapae_Model : "";
}

// Sets fixed local values instead of adding to the present ones, so calling it twice with the same
// flag changes nothing more.
void Character::PlaceBody(bool rides) {
    bodyTr2->SetLocalPosition(rides ? Vector3::Up : Vector3());
    bottomPos->SetLocalScale(Vector3::One * (rides ? 1.7f : 1));
    if (!rides) bodyTr->SetLocalPosition({}); // while it rides, this point follows the rider; see Step
}
void Character::SetRide(bool Horseindex, int horseSkinIdx) {
    _HorseIndex = Horseindex;
    PlaceBody(Horseindex);
    // On the way down both sockets are released before Seat, which then clears the rider's links
    // to mount and flag.
    if (!IsHorse()) {
        _ModelSocket->SetRide(false);
        if (_HorseModelSocket) _HorseModelSocket->Release();
        if (_FlagModelSocket) _FlagModelSocket->Release();
        Seat(*this);
        return;
    }
    // Without a socket for the mount, the body has been placed for riding, but no riding pose and
    // no mount are set.
    if (!_HorseModelSocket) return;
    _ModelSocket->SetRide(true);
    // An index of 0 keeps the model name that SetHorse or an earlier call has chosen.
    if (horseSkinIdx != 0) GetHorseModel(horseSkinIdx);
    _HorseModelSocket->SetModel(MODEL_TYPE::HORSE, horseModelName, false);
    FaceAsRider(*_HorseModelSocket, *_ModelSocket);
    const PC* player = dynamic_cast<const PC*>(this);
    if (_FlagModelSocket && player && player->isFlagOn)
        FlagModelSet();
    else if (_FlagModelSocket)
        _FlagModelSocket->Release();
    Seat(*this);
}

// Brings the flag in line with isFlagOn. Switched off, it is released and the rider's link to it
// renewed; switched on, it is built only if the player has a mount index other than 0.
void Character::FlagAppear() {
    PC* player = dynamic_cast<PC*>(this);
    if (!player || !_FlagModelSocket) return;
    if (!player->isFlagOn) {
        _FlagModelSocket->Release();
        Seat(*this);
    } else if (player->horseSkinIndex != 0)
        FlagModelSet();
}

void Character::FlagModelSet() {
    const PC* player = dynamic_cast<const PC*>(this);
    if (!player || !_FlagModelSocket) return;
    // The old flag goes first, so that a player without a look is left with none, and Seat finds
    // no old figure to link.
    _FlagModelSocket->Release();
    _FlagModelSocket->Object().SetActive(true);
    const int look = LookOfMount(*player);
    if (look == 0) return Seat(*this);
    const auto* mount = MountOf(look);
    _FlagModelSocket->SetModel(MODEL_TYPE::FLAG, MountFlagOf(mount ? mount->iMapae_Rank : 0), false);
    FaceAsRider(*_FlagModelSocket, *_ModelSocket);
    Seat(*this);
    // The mark is looked for only now, below the socket that has just been given its model.
    if (auto mark = _FlagModelSocket->Object().GetComponentInChildren<FlagMarkShaderTest>()) player->PutMarkOn(*mark);
}

// --- Coming and going

void Character::StopFading() {
    // A pending FadeOut must not outlive a new arrival, since its last step takes the character
    // out of the field.
    Stop(DisAppearRoutine);
    DisAppearRoutine = nullptr;
    Stop(AppearRoutine);
}

void Character::DoFadeIn() {
    // A stopped routine doesn't reach its own reset of nFadeIn, so this value holds until the new
    // FadeIn sets NotFading.
    nFadeIn = ComesIn;
    StopFading();
    if (GameMain::Instance) {
        Game().OutPoolEffect(this, "EFF_Warp_In", bottomPos->Position(), {}, Vector3::One, false);
        PlaySoundOf(*this, "EFF_Warp_End");
    }
    Start(AppearRoutine, FadeIn());
}

Routine Character::FadeIn() {
    if (IsLivingSelf(*this)) {
        WayBetweenMaps::CloseWindowsOnArrival();
        // An action still under way ends first, so that the arrival begins with a free camera.
        GameScreen::StopCameraAction();
        co_await GameScreen::CameraAction(CameraActionInfo::OfArrival, &Object());
        // Another camera action may have begun meanwhile.
        if (Game()._bCamera_Action && Game()._iCameraActionIndex == CameraActionInfo::OfArrival)
            GameScreen::StopCameraAction();
    }
    nFadeIn = NotFading;
}

void Character::DoFadeOut() {
    nFadeIn = GoesOut;
    StopFading();
    if (GameMain::Instance) {
        NPC* npc = dynamic_cast<NPC*>(this);
        // The training dummy disappears with the effect of its appearance.
        if (npc && npc->Index() == AttackRules::FirstDummy) {
            // This path returns before the warp effect, its sound and the check of the clicked
            // target, but it ends in the same FadeOut.
            npc->AppearEff();
            Start(DisAppearRoutine, FadeOut());
            return;
        }
        Ref<PlayerControl> control = Game().playerControl;
        if (control && control->GetClickedTarget() == Ref<Character>(this)) control->ClearAllAction();
        Game().OutPoolEffect(this, "EFF_Warp_Out_After", bottomPos->Position(), {}, Vector3::One, false);
        Game().SoundEffect("EFF_Warp_Start", Object().Position(), LoudAs::WhoIsThere, SoundFrom::Window);
    }
    Start(DisAppearRoutine, FadeOut());
}

Routine Character::FadeOut() {
    if (IsLivingSelf(*this)) {
        WayBetweenMaps::CloseWindowsOnLeaving();
        co_await GameScreen::CameraAction(CameraActionInfo::OfDeparture, &Object());
    } else {
        // The wait gives the effect time to be seen before the character is removed; without a
        // running game it is 0.
        co_await Seconds(GameMain::Instance ? Game().gameOption->DisAppearTime_ReadyEff : 0);
    }
    if (!GameMain::Instance) co_return;
    nFadeIn = NotFading;
    if (myType != CharacterType::YOU) Game()._FieldObjectManage->RemoveFieldObject(unique); // the own character stays
}

// An earlier run is stopped first, so that two of them never steer the camera at the same time.
void Character::DoBossRaidEnter(int index, int floor, uint32_t bossUnique) {
    Stop(BossEnterRoutine);
    BossEnterRoutine = nullptr;
    Start(BossEnterRoutine, BossRaidCameraCo(index, floor, bossUnique));
}

Routine Character::BossRaidCameraCo(int index, int floor, uint32_t bossUnique) {
    if (!IsLivingSelf(*this)) co_return;
    const auto* floors = TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo.Find(index);
    const auto* raid = floors ? floors->Get(floor) : nullptr;
    // The boss has to be in the field already. If it, the raid or the floor isn't found, the
    // routine ends before it closes windows or touches the camera. This pointer isn't used after
    // the wait below, during which the field may change.
    const auto* boss = Game()._FieldObjectManage->liveFieldDic.Find(bossUnique);
    if (!raid || !boss) co_return;
    GameScreen::CloseAll();
    GameScreen::StopCameraAction();
    co_await GameScreen::CameraAction(raid->iCameraAction, &(*boss)->Object());
    if (const std::string rule = OwnState<RaidRules>().On(OwnState<RaidRules>().Here); !rule.empty())
        GameScreen::Toast(rule, true);
    // If no camera action is on any more, there is nothing to end. Otherwise the following camera
    // is put in its place at once instead of gliding there.
    if (!Game()._bCamera_Action) co_return;
    GameScreen::StopCameraAction();
    Game().basicCameraFollow->ImmediatelyPos();
}
