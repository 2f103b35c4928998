/*
 * Cuts the packed word that tells how somebody comes into view into separate values, by the bit
 * ranges of AppearDetail.
 */
#include "protocol/PackedValues.h"

#include "protocol/PackedDetails.h"
#include "protocol/enums/World.h"

// Bits 27 to 29 are ignored. For example, 0x20013 gives dir 3, appearType 1 and an IsDead bit of
// 1, with all else 0.
detailApart PackedValues::ApartDetail(uint32_t detail) {
    return {.dir = AppearDetail::Direction.In(detail),
            .appearType = AppearDetail::How.In(detail),
            .atkSpeed = AppearDetail::AttackSpeed.In(detail),
            .deadOrAlive = static_cast<DeadOrAlive>(AppearDetail::IsDead.In(detail)),
            .disappearTime = static_cast<uint32_t>(AppearDetail::FadesIn.In(detail)),
            .atkFirst = AppearDetail::AttacksFirst.In(detail) != 0,
            .ourside = AppearDetail::IsOnSide.In(detail) != 0,
            .CastleOutSide = AppearDetail::IsOfClan.In(detail) != 0};
}
