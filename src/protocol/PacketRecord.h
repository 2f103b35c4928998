// The base of all packet records. A record begins with a header of 12 bytes and is sent just as it lies in memory. The
// client sends CP_ records, and the server SP_ records.
//
// The names of fields use the same words in all records. Unless the comment of a field says something else, they mean:
//
//     Time, TimeStamp, Date    the server's time in seconds since 1970; 0: none
//     RemainTime, RemainSec    how many seconds are left
//     FieldUnique              somebody or something in the field, such as a player, a monster or an item on the ground
//     CharUnique, CUnique      a character, whether he is in the game or not
//     ItemUnique               a certain item
//     MunpaUnique, MUnique     a clan
//     Index, ID                the row of a table, which tells what kind of item, monster and the like this is
//     Result                   0: done; otherwise the reason against it, see tables/ResultCodes.h
//     Position, Pos            a tile, packed as PackedValues.h says
//     Floor, Difficulty        counted from 1
//     Job, Gender, Sex         a PCJob, a PCSex
//     Disposition, Partisan    a faction: a PCPartisan_2914K
//     HP, MP                   life and energy
//     Per, Percent, Tax        in percent
//     Coin, Money, Yepjeon     coins
//     Dia, Ruby, Gold          diamonds
//     Silver                   diamonds that the player has earned in the game
#pragma once

#include "protocol/WireTypes.h"

#pragma pack(push, 4)

struct _header {
    // The protocol id, and the length of the whole message in bytes, which is filled in when it is sent.
    uint16_t wID[2] = {0, 0};
};

struct SIOCPPacket {
    _header m_Header;
    // When sent: counts the messages of the connection; when received: how many bytes came at once.
    uint32_t m_dwSeq = 0;
    uint32_t m_dwExtra = 0; // when received: the client's clock in milliseconds at that moment

    // Copies the first N values of a list into an array of this record. If the list has fewer, the record can't be sent
    // any more, which is then logged as an error.
    template <typename T, int N, typename Range>
    void Fill(WireArray<T, N>& field, const Range& values) {
        if (std::distance(std::begin(values), std::end(values)) < N)
            m_Header.wID[1] = Spoilt;
        else
            std::copy_n(std::begin(values), N, field.begin());
    }
    // Copies a list of any length into an array of this record. Entries without a value stay 0.
    template <typename T, int N, typename Range>
    void FillStart(WireArray<T, N>& field, const Range& values) {
        std::copy_n(std::begin(values), std::min<size_t>(std::distance(std::begin(values), std::end(values)), N),
                    field.begin());
    }
    bool IsSpoilt() const { return m_Header.wID[1] == Spoilt; }

private:
    static constexpr uint16_t Spoilt = 0xFFFF; // stands in place of the length until the record would be sent
};

// The base of each record, with its protocol id. A request that may lock the input also names the messages that answer
// the request. Any one of them ends it:
//
//     struct CP_Mail : PacketRecord<PROTOCOL::CM_MAIL, PROTOCOL::SM_MAIL> {
//
// If the server also sends an answer unasked, or in several parts, its record has `bool IsAnswer() const`, which tells
// whether this one ends the request. A record with `static constexpr bool IsForSigningIn = true` is only received while
// the sign-in screen is there.
template <uint16_t Id, uint16_t... AnswerIds>
struct PacketRecord : SIOCPPacket {
    static constexpr uint16_t ProtocolId = Id;
    static constexpr std::array<uint16_t, sizeof...(AnswerIds)> Answers = {AnswerIds...};
    PacketRecord() { m_Header.wID[0] = Id; }
};

#pragma pack(pop)
