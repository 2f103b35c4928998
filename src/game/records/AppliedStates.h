// What acts on a character, what he has transformed into, and his clan.
#pragma once

#include "engine/Clock.h"
#include "engine/Ref.h"
#include "protocol/Structures.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/World.h"

class EffectEndEvent;
enum class PCPartisan_2914K : int32_t;

// The effect of an item, which ends by itself.
struct ItemWorks {
    float SecondsLeft() const { return fEndTime - Clock::RealTime(); }
    float fEndTime = 0; // real time since the client's start
};

// An item buff.
struct Buff_ApplyInfo : ItemWorks {
    Ref<EffectEndEvent> objEffect;
    int iOverLapNum = 0; // buffs of the same group replace each other
};

// The effect of an item that lasts only briefly, such as a tonic.
struct Short_ApplyInfo : ItemWorks {
    int iOverLapNum = 0; // as above
};

// The effect of a talisman.
struct BuJeog_ApplyInfo : ItemWorks {};

// A place for a guardian that the character can call.
struct SinSu_SummonInfo {
    int iSinSuID = 0;        // its row in the table; 0: the place is empty
    int _i32SinsuAwaken = 0; // how far it is awakened

    void Init() { iSinSuID = 0; }
};

struct TransformInfo {
    int iTransformID = 0, iSkinID = 0;                    // 0: none
    int i32AwakeTransIndex = 0, i32AwakeTransPCIndex = 0; // an awakening, and the model that shows it
    bool i32AwakeTransPageEnd = false;                    // all steps of the awakening's page are open
    int iAwakenStep = 0;                                  // how far the transformation is awakened
    Ref<EffectEndEvent> Effect_Awaking;                   // the glow of either awakening
};

// A change of a player's look that was prepared. A task of his carries it out later (PC::TransformProcess). It can
// concern his transformation, his awakening or both.
struct TransformReady {
    uint32_t _ReadyedUique = 0; // the field id of the player; 0: nothing is prepared
    void ReSet() { *this = {}; }
    enum class Change { None, Begins, Ends }; // Begins: also when one takes the place of another

    // --- His transformation. Preparing one of these drops an awakening that was prepared, so it comes first
    void Ready_Transform(uint32_t ReadyedUique, int transformIndex, int SkinId, PCGrade_2914K pCGrade, int pcindex);
    void Ready_Revert(uint32_t ReadyedUique, int RevertPcindex);
    // He has lost his form: whatever was prepared for him now only shows Pcindex, with the new grade. If nothing was,
    // this prepares nothing.
    void DropForm() { Ready_Transform(_ReadyedUique, 0, SkinIndex, PCGrade, Pcindex); }
    Change Form = Change::None;
    bool _b_Ready_Transform() const { return Form == Change::Begins; }
    bool _b_Ready_Revert() const { return Form == Change::Ends; }
    int TransformIndex = 0, SkinIndex = 0; // 0: none, so the model is Pcindex
    int Pcindex = 0;                       // the model without a transformation
    PCGrade_2914K PCGrade{};               // NULL_: the grade doesn't change

    // --- His awakening. Its model is shown rather than that of the transformation
    void Ready_Awake(uint32_t ReadyedUique, bool begins, int awakening, bool isPageOpen, int model);
    Change Awakening = Change::None;
    bool _b_Ready_Awake() const { return Awakening == Change::Begins; }
    bool _b_Ready_AwakeRevert() const { return Awakening == Change::Ends; }
    int _AwakeIndex = 0;
    bool _bAwakeEnd = false;  // all steps of its page are open
    int _i32AwakePcIndex = 0; // the model with the awakening, or after its end
};

// The clan of a player.
struct MunpaInfo {
    uint32_t MunpaUnique = 0;     // 0: no clan
    PCPartisan_2914K MunpaCamp{}; // its faction, which its members keep
    stMunpaSymbolInfo MunpaSymbolInfo;
    std::string MunpaName;
    int iClass = 0; // the player's rank in it: a value of MunpaMemberClass
};
