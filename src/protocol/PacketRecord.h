// The base of every packet record. A record begins with a header of 12 bytes and goes over the wire as it lies in
// memory; CP_ records are sent by the client, SP_ records by the server.
#pragma once

#include "protocol/PROTOCOL.h"
#include "protocol/WireTypes.h"

#pragma pack(push, 4)

struct _header {
    uint16_t wID[2] = {0, 0}; // protocol id, then the length in bytes with the header, filled in by sending
};

struct SIOCPPacket {
    _header m_Header;
    uint32_t m_dwSeq = 0;   // counts what is sent over a connection; of a received record the bytes that came with it
    uint32_t m_dwExtra = 0; // of a received record: the tick of its arrival

    // Copies a list into an array of this record; what is longer is cut. A list that is too short spoils the record:
    // sending it then only logs an error.
    template <typename T, int N, typename Range>
    void Fill(WireArray<T, N>& field, const Range& values) {
        if (std::distance(std::begin(values), std::end(values)) < N)
            m_Header.wID[1] = Spoilt;
        else
            std::copy_n(std::begin(values), N, field.begin());
    }
    // The same for a list of any length: what it lacks stays 0.
    template <typename T, int N, typename Range>
    void FillStart(WireArray<T, N>& field, const Range& values) {
        std::copy_n(std::begin(values), std::min<size_t>(std::distance(std::begin(values), std::end(values)), N),
                    field.begin());
    }
    bool IsSpoilt() const { return m_Header.wID[1] == Spoilt; }

private:
    static constexpr uint16_t Spoilt = 0xFFFF;
};

// What each record derives from, with its protocol id. A request that may keep the input locked also names its answers,
// any one of which ends it:
//
//     struct CP_Mail : PacketRecord<PROTOCOL::CM_MAIL, PROTOCOL::SM_MAIL> {
template <uint16_t Id, uint16_t... AnswerIds>
struct PacketRecord : SIOCPPacket {
    static constexpr uint16_t ProtocolId = Id;
    static constexpr std::array<uint16_t, sizeof...(AnswerIds)> Answers = {AnswerIds...};
    PacketRecord() { m_Header.wID[0] = Id; }
};

#pragma pack(pop)
