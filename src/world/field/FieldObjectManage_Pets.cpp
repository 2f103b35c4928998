// Divine beasts walk with their owners.
#include "world/field/FieldObjectManage.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "map/EffectEndEvent.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "world/Model.h"
#include "world/ModelSocket.h"
#include "world/PC.h"
#include "world/Pet.h"
#include "world/field/AssetInfos.h"
#include "world/field/GOPoolManager.h"
#include "world/field/PetManage.h"

// Puts a pet on the field for an owner who is already there. The pet comes from the pool, gets its
// description and tile, is added to the owner's list and only then shows itself. An unknown owner
// or pet index ends in a log line, before anything is taken from the pool.
void FieldObjectManage::CreatePet(int index, uint32_t ownerUnique, bool bJustSelect, CharacterType type,
                                  int i32DataArr) {
    const Ref<PC> owner = liveFieldDic.Get(ownerUnique).As<PC>();
    if (!owner) return Log::Error("Not found field unique :{}", ownerUnique);
    const std::shared_ptr<PetInfo> info = Game().petManage->GetPetInfo(index, type);
    if (!info) return Log::Error("Unknown Pet index : {}", index);
    const Ref<Pet> pet = PetPoolManager->OutPool("Tavrin_Pet", {}, {}, true, nullptr)->GetComponent<Pet>();
    pet->PetInfo = info;
    pet->SetPos(info->centerPos);
    const List<Int3> around = Game().ComputeAroundTile(3, owner->finaltilexy, true);
    // i32DataArr also picks the tile, so pets with different numbers get different entries of the
    // list. If the list has no such entry, the pet starts on the owner's own tile.
    pet->Init(index, around.Has(i32DataArr) ? around[i32DataArr] : owner->finaltilexy, info->IsFlying, i32DataArr,
              type);
    owner->list_myPet.Add(pet);
    if (owner->deadOrAlive == DeadOrAlive::DEAD) pet->OnDie();
    pet->CreatePet(bJustSelect);

    if (!TextDataHolder::GetTextData_Define().Has("AwakenStepEffect")) return;
    // A pet from the pool may still hold the effect of its earlier use, so that one goes back
    // first.
    if (pet->Effect_Awaking) pet->Effect_Awaking->PoolMe();
    pet->Effect_Awaking = nullptr;
    const _TextData_SinSuInfo* row = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(index);
    // The step is read from the owner's first summon entry, whichever number this pet has.
    const int step = owner->Arr_SummonSinSu[0]._i32SinsuAwaken;
    if (!row || !row->List_AwakenEffect.Has(step)) return;
    pet->Effect_Awaking =
        Game().OutPoolEffect4Pet(pet, row->List_AwakenEffect[step], info->centerPos, {}, Vector3::One);
    const Ref<Model> body = pet->_ModelSocket->_Model;
    Ref<SceneObject> place = pet->_ModelSocket->Object().FindBelow("EffectCon");
    // Without an "EffectCon" below the socket the effect hangs on the model itself. With neither,
    // it stays where it was made.
    if (!place && body) place = &body->Object();
    if (!pet->Effect_Awaking || !place) return;
    SceneObject& effect = pet->Effect_Awaking->Object();
    effect.SetParent(place, Keep::Local);
    effect.SetLocalPosition({0, 0.1f, 0});
    effect.SetLocalRotation(Quaternion::Euler(1, 1, 1));
}

// Fills all three slots on each call, so that slots without a model get beast 0 instead of keeping
// an earlier one. Only the first entry of beasts counts. With two models in its row, slots 0 and 1
// get that beast and slot 2 gets 0; with an empty list or a leading 0, all three get 0.
void FieldObjectManage::Appear_Summon(uint32_t ownerFieldunique, const List<int>& beasts) {
    // The chosen skin applies to the player's own beasts only. If there is one, its row decides
    // how many models there are.
    const int skin = myPC && myPC->unique == ownerFieldunique ? Game()._iSinsu_SkinIndex : 0;
    const _TextData_SinSuInfo* row =
        beasts.Empty() || beasts[0] == 0
            ? nullptr
            : TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(skin ? skin : beasts[0]);
    const Ref<PC> owner = liveFieldDic.Get(ownerFieldunique).As<PC>();
    const int step = owner ? owner->Arr_SummonSinSu[0]._i32SinsuAwaken : 0;
    for (int slot = 0; slot < 3; ++slot)
        if (row && slot < row->strSinSu_Model.Count())
            AddApply_SinSu(beasts[0], skin, ownerFieldunique, slot, SinsuType::ShowType, step);
        else
            AddApply_SinSu(0, 0, ownerFieldunique, slot, SinsuType::ShowType, step);
}
