// What acts on a character, and what it carries, turns into and belongs to. Ends are in real time since the start.
#pragma once

#include "engine/Ref.h"
#include "protocol/Structures.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/World.h"

class EffectEndEvent;

// An item buff.
struct Buff_ApplyInfo {
    float fEndTime = 0;
    Ref<EffectEndEvent> objEffect;
    int iOverLapNum = 0; // the item's overlap group
};

struct Short_ApplyInfo {
    float fEndTime = 0;
    uint32_t uRemainTime = 0; // whole seconds when it was applied
    int iOverLapNum = 0;
};

// A talisman.
struct BuJeog_ApplyInfo {
    float fEndTime = 0;
    uint32_t uRemainTime = 0; // whole seconds when it was applied
};

// A place for a divine beast.
struct SinSu_SummonInfo {
    int iSinSuID = 0; // 0: empty
    int _i32SinsuAwaken = 0;
    SinsuType _sinsuType = SinsuType::ShowType;

    void Init() { iSinSuID = 0; }
};

struct TransformInfo {
    int iTransformID = 0, iSkinID = 0;                    // 0: none
    int i32AwakeTransIndex = 0, i32AwakeTransPCIndex = 0; // an awakening, and the body that it shows
    bool i32AwakeTransPageEnd = false;                    // all of its page is open
    int iAwakenStep = 0;                                  // of the form that it has turned into
    Ref<EffectEndEvent> Effect_Awaking;
};

// Changes of look that wait for their task, which does them together: of the form, and of the awakening that it shows.
// Each has a flag for the change and one for the way back. LookAfter (PC_Transform.cpp) decides whose body is shown.
struct TransformReady {
    int TransformIndex = 0, SkinIndex = 0;                    // the form; 0 is none: Pcindex shows
    PCGrade_2914K PCGrade{};                                  // NULL_: keeps the grade
    int Pcindex = 0;                                          // the body without a form
    bool _b_Ready_Transform = false, _b_Ready_Revert = false; // the change waits, or the way back
    uint32_t _ReadyedUique = 0;                               // whom it is for
    // The awakening; _bAwakeEnd: all of its page is open.
    int _AwakeIndex = 0;
    bool _bAwakeEnd = false, _b_Ready_Awake = false, _b_Ready_AwakeRevert = false;
    int _i32AwakePcIndex = 0; // the body with it or after it, which goes before that of the form

    void ReSet() { *this = {}; }
    void Ready_Transform(uint32_t ReadyedUique, int transformIndex, int SkinId, PCGrade_2914K pCGrade, int pcindex);
    void Ready_Revert(uint32_t ReadyedUique, int RevertPcindex);
};

// The clan of a player.
struct MunpaInfo {
    uint32_t MunpaUnique = 0; // 0: none
    PCPartisan_2914K MunpaCamp{};
    stMunpaSymbolInfo MunpaSymbolInfo;
    std::string MunpaName;
    int iClass = 0; // the player's rank in it
};
