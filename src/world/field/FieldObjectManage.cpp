/*
 * Looks after the objects of the field by their ids in liveFieldDic, and answers questions about
 * the own character. RemoveFieldObject frees an object from attackers, target and effects, fires
 * Left and gives it to the pool of its type; RemoveAllFieldObject repeats that for the others
 * around the own character. Heights and volumes are updated by going over the same dictionary. An
 * entry in it can be null once its scene is gone.
 */
#include "world/field/FieldObjectManage.h"

#include "engine/Audio.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "map/Afterimages.h"
#include "map/SimpleShaker.h"
#include "world/FieldNews.h"
#include "world/ModelSocket.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/GOPoolManager.h"

Ref<PC> FieldObjectManage::GetMyPC() {
    if (!myPC) Log::Info("calling not initialized myPC");
    return myPC;
}
Ref<PC> OwnCharacter() {
    return GameMain::Instance && Game()._FieldObjectManage ? Game()._FieldObjectManage->GetMyPC() : nullptr;
}
bool IsOwnName(const std::string& name) {
    const Ref<PC> own = OwnCharacter();
    return own && !name.empty() && own->userName == name;
}
std::shared_ptr<MunpaInfo> OwnClanInfo() {
    const Ref<PC> own = OwnCharacter();
    // Relies on ClanOf giving 0 for a null character, since own is used without a further test.
    return ClanOf(own) != 0 ? own->munpaInfo : nullptr;
}
uint32_t OwnClanUnique() {
    return ClanOf(OwnCharacter());
}

void FieldObjectManage::RemoveFieldObject(uint32_t unique) {
    const Ref<Clickable>* found = liveFieldDic.Find(unique);
    if (!found) return Log::Error("DISAPPEAR - unkown field Object : {}", unique);
    // A copy, because found points into the dictionary, which the calls below may change.
    const Ref<Clickable> object = *found;
    if (!object) { // destroyed together with its scene
        liveFieldDic.Remove(unique);
        return;
    }
    if (object->myType == CharacterType::YOU) return Log::Error("try to remove MyCharacter");
    if (dic_Attacker.Contains(unique)) AttackerSet(false, unique);
    if (Game().playerControl) Game().playerControl->CheckAndRemoveTarget(unique);
    object->OnRemove();
    object->PoolAllEffects();
    FieldNews::Left.Fire(*object);
    PoolObject(object->myType, object);
    // Comes last, so that the calls above can still find the object by its id.
    liveFieldDic.Remove(unique);
}

void FieldObjectManage::RemoveAllFieldObject() {
    // RemoveFieldObject changes the dictionary during this loop, so each id is looked up anew.
    // Entries that are already null are removed, too.
    for (uint32_t unique : liveFieldDic.Keys()) {
        Ref<Clickable> object = liveFieldDic.Get(unique);
        if (object && object->myType == CharacterType::YOU) {
            if (Ref<Character> own = object.As<Character>(); own && own->shaker) own->shaker->StopAllAct();
        } else if (liveFieldDic.Contains(unique))
            RemoveFieldObject(unique);
    }
}

void FieldObjectManage::PoolObject(CharacterType type, const Ref<Clickable>& object) {
    Ref<GOPoolManager> pool = type == CharacterType::NPC         ? NPCPoolManager
                              : type == CharacterType::PC        ? PCPoolManager
                              : type == CharacterType::FIELDITEM ? FieldItemPoolManager
                                                                 : nullptr;
    // Types without a pool here, such as YOU, give null, and their object is left as it is.
    if (pool) pool->Pool(&object->Object());
}

void FieldObjectManage::ComputeHeightAllFieldObject() {
    for (const auto& [unique, object] : liveFieldDic)
        if (object) object->ComputeCurrentHeight();
}

void FieldObjectManage::CreateModelAfterimage(const Ref<ModelSocket>& modelSocket) {
    if (!modelSocket) return;
    const Ref<SceneObject> image =
        ModelAfterimagePoolManager->OutPool("ModelAfterimage", modelSocket->Object().Position(), {});
    if (image) image->GetComponent<ModelAfterimage>()->SetAfterimage(modelSocket);
}

float FieldObjectManage::GetVolumeByCharacterType(CharacterType characterType) {
    return Game().GetVolumeByCharacterType(characterType, SoundFrom::Field);
}

void FieldObjectManage::SetVolume() {
    for (const auto& [unique, object] : liveFieldDic) {
        Ref<Character> character = object.As<Character>();
        // Relies on the order of CharacterType: values above YOU are skipped.
        if (!character || character->myType > CharacterType::YOU || !character->_AudioSource) continue;
        // At a volume of 0 the source is stopped. A later call with more volume sets the volume
        // but doesn't start the sound again.
        if (float volume = GetVolumeByCharacterType(character->myType); volume > 0)
            character->_AudioSource->Volume = volume;
        else
            character->_AudioSource->Stop();
    }
}
