// Connects functions to the messages of the server that they handle. The type of a function's parameter is the message
// that it gets. Write it into the same source file as the functions:
//
//     static void ShowTea(const SP_POUR_TEA& packet) { ... }
//     static const Receives<ShowTea, &ItemPackets::ReceiveTeaBill> teaHouse;
#pragma once

#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "net/CPacket.h"
#include "net/Receivers.h"

template <auto... Functions>
class Receives {
public:
    Receives() { (Add<Functions>(Functions), ...); }

private:
    template <auto Function, typename Record>
    static void Add(void (*)(const Record&)) {
        Receivers::Add(Record::ProtocolId, [](const CPacket& packet) { Function(packet.getBody<Record>()); });
    }
    template <auto Function, typename Record, typename Topic>
    static void Add(void (Topic::*)(const Record&)) {
        Receivers::Add(Record::ProtocolId, [](const CPacket& packet) {
            (Game().networkProcess.get()->*Function)(packet.getBody<Record>());
        });
    }
};
