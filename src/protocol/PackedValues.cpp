#include "protocol/PackedValues.h"

#include "protocol/PackedDetails.h"
#include "protocol/enums/Network.h"

uint32_t PackedValues::ApartDetail(uint32_t detail, detailApart part) {
    const auto read = [detail](PackedNumber part) { return static_cast<uint32_t>(part.In(detail)); };
    switch (part) {
    case detailApart::dir: return read(AppearDetail::Direction);
    case detailApart::appearType: return read(AppearDetail::How);
    case detailApart::atkSpeed: return read(AppearDetail::AttackSpeed);
    case detailApart::deadOrAlive: return read(AppearDetail::IsDead);
    case detailApart::disappearTime: return read(AppearDetail::FadesIn);
    case detailApart::atkFirst: return read(AppearDetail::AttacksFirst);
    case detailApart::ourside: return read(AppearDetail::IsOnSide);
    case detailApart::CastleOutSide: return read(AppearDetail::IsOfClan);
    default: return 0; // the detail doesn't hold the teams of the castle of servers
    }
}
