// The base of everything that stands in the field, with an id from the server, a kind, a tile, a side and effects.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/enums/World.h"
#include "world/FieldPresence.h"

class CapsuleCollider;
class ModelSocket;

class Clickable : public Component, public FieldPresence {
public:
    // --- Life in the field (Clickable.cpp)
    virtual void InitLiveData();
    struct Newcomer { // who comes into the field, and how
        Int3 Tile;
        uint32_t _fieldUnique = 0; // its id there
        CharacterType Kind = CharacterType::UNINIT;
        DeadOrAlive State = DeadOrAlive::ALIVE;
        uint32_t DissolvesIn = 0; // milliseconds, if it is dead already
        bool ClearEffect = false; // ends the effects that an earlier use of this object has left
    };
    virtual void Init(const Newcomer& now);
    virtual void OnRemove();
    virtual std::string GetName() const;
    virtual std::string GetAttSound(int anim, bool cri);
    bool IsOnOwnSide() const; // that of the player: of a siege on its map, elsewhere of the factions
    bool Equipable() const { return myType == CharacterType::PC || myType == CharacterType::YOU; }

    // --- Place (Clickable.cpp)
    virtual void InitPosition(const Int3& vec);
    virtual void ComputeCurrentHeight();
    Vector3 CelltoWorld_Center(const Vector3& vec);
    Vector3 CelltoWorld_Center();

    // --- Selection and effects (Clickable.cpp)
    virtual void ShowOutLine();
    virtual void HideOutLine();
    void ChangeOutlineColor();
    virtual Ref<SceneObject> GetObjChildEffect(); // the parent of its effects
    virtual Ref<SceneObject> GetObjChildEffect(SKILL_EFFECT_POS Pos);
    int LinkEffect(const Ref<EffectEndEvent>& effectEvent, SKILL_EFFECT_POS Pos); // returns the effect's key
    virtual void PoolAllEffects();
    virtual bool DebuffCheck(int CleansLv); // it has a debuff that a cleanse of this level removes
    virtual bool BuffCheck();               // it has a buff that can be removed

    uint32_t unique = 0; // its id in the field
    CharacterType myType = CharacterType::UNINIT;
    Int3 finaltilexy;         // its tile on the server
    uint32_t ownerUnique = 0; // 0: nobody's
    bool atkFirst = false;    // it attacks whoever comes near
    int tileSize = 0;         // tiles around its own on which nobody else can stand
    int bodySize = 0;         // tiles around its own on which it can be hit
    // Of the player's faction, and on his side in a siege. IsOnOwnSide knows which one counts now.
    bool isOurSide = false, isCastleOutSide = false;
    DeadOrAlive deadOrAlive{};
    Ref<ModelSocket> _ModelSocket;
    Ref<CapsuleCollider> _CapsuleCollider;
};
