/*
 * Fills in the record of a prepared change of look: a transformation or its end starts from an
 * empty record, while an awakening is written over whatever is there.
 */
#include "game/records/AppliedStates.h"

void TransformReady::Ready_Transform(uint32_t ReadyedUique, int transformIndex, int SkinId, PCGrade_2914K pCGrade,
                                     int pcindex) {
    // The arguments are copies, so DropForm can pass this record's own fields although they are
    // cleared here.
    ReSet();
    _ReadyedUique = ReadyedUique;
    TransformIndex = transformIndex;
    SkinIndex = SkinId;
    PCGrade = pCGrade;
    Pcindex = pcindex;
    Form = Change::Begins;
}

void TransformReady::Ready_Revert(uint32_t ReadyedUique, int RevertPcindex) {
    ReSet();
    _ReadyedUique = ReadyedUique;
    Pcindex = RevertPcindex;
    Form = Change::Ends;
}

void TransformReady::Ready_Awake(uint32_t ReadyedUique, bool begins, int awakening, bool isPageOpen, int model) {
    _ReadyedUique = ReadyedUique; // a transformation that is prepared for him stays
    _AwakeIndex = awakening;
    _bAwakeEnd = isPageOpen;
    _i32AwakePcIndex = model;
    Awakening = begins ? Change::Begins : Change::Ends;
}
