/*
 * Builds a map as a separate stage and lets the camera follow one of two animated targets on it.
 * GameStart either plays the flight, whose end leads to Stay, or calls Stay at once, which hands
 * the camera to the hovering target. Disabling hides the stage and releases the camera. The stage
 * is created without a parent, so Destroyed has to remove it. If it couldn't be made, GameStart
 * returns 0 and leaves camera and music alone.
 */
#include "ui/login/LoginBgMap.h"

#include "engine/Assets.h"
#include "engine/ContentPack.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/world/Animation.h"
#include "engine/world/Camera.h"
#include "engine/world/TileGrid.h"
#include "map/MapObject.h"
#include "tables/DataHolder.h"
#include "world/camera/BasicCameraFollow.h"

COMPONENT(LoginBgMap, Component, FIELDS(_Map, _Flight, _Hover, _EndX, _EndY, _LoginBGMSound, _SecondBGMSound),
          ACTIONS())

void LoginBgMap::Enabled() {
    if (!stage) MakeStage();
    if (stage) stage->SetActive(true);
}
void LoginBgMap::Disabled() {
    if (!stage) return;
    stage->SetActive(false);
    Follow(nullptr);
}
void LoginBgMap::Destroyed() {
    if (stage) SceneObject::Destroy(stage);
}

void LoginBgMap::MakeStage() {
    const auto& pack = DataHolder::Instance().AssetBundle_Prefab_Map;
    const auto text = pack ? pack->Load<TextAsset>("Map_" + _Map + "_Object") : nullptr;
    const Ref<SceneObject> made = SceneObject::Create("LoginBgMap");
    constexpr int OwnMap = 0; // no index of a real map, since its NPCs and rules aren't needed
    const Ref<MapObject> map = text ? MapObject::Make(OwnMap, text->Text(), made) : nullptr;
    if (!map) {
        Log::Warning("The scenery has no map {}", _Map);
        return SceneObject::Destroy(made);
    }
    // Set only once the map exists, so after a failure it stays null and the next Enabled tries
    // again.
    stage = made;
    const auto place = [&](const char* name, const std::string& clip) {
        const Ref<SceneObject> target = SceneObject::Create(name, stage);
        // Both targets stand on the same tile and differ in their clips.
        target->SetPosition(map->_Grid->CellCenter({_EndX, _EndY}));
        target->AddComponent<Animation>()->Clip = clip;
        return target;
    };
    _AnimationTarget = place("AnimationTarget", _Flight);
    _EndTarget = place("EndTarget", _Hover);
    _Animation = _AnimationTarget->GetComponent<Animation>();
    _Animation->Ended.Add([this] { Stay(); });
}

void LoginBgMap::Follow(const Ref<SceneObject>& target) {
    const Ref<BasicCameraFollow> camera = GameMain::Instance ? Game().basicCameraFollow : nullptr;
    if (!camera) return;
    // A null target undoes the scenery state: the flag is cleared and the camera shows its subject
    // again.
    camera->showsScenery = target != nullptr;
    camera->followTarget = target;
    if (camera->_Camera) camera->_Camera->ShowsSubject = !target;
    camera->ImmediatelyPos();
}

float LoginBgMap::GameStart(bool IsFirst) {
    if (!stage) return 0;
    const std::string& music = IsFirst ? _LoginBGMSound : _SecondBGMSound;
    if (!music.empty()) Game().BGMProcess(music, GameSounds::AtOnce);
    if (IsFirst) {
        _Animation->Play();
        _Animation->Advance(0); // puts the camera at the beginning of the flight
        Follow(_AnimationTarget);
        // LoginBgEffects::GameStart compares this with the length of its own intro.
        return _Animation->Length();
    }
    Stay();
    return 0;
}
void LoginBgMap::Stay() {
    _Animation->Stop(); // the flight may have been skipped
    _EndTarget->GetComponent<Animation>()->Play();
    Follow(_EndTarget);
}
