// Records as they go over the connection: texts, lists and packed numbers.
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "protocol/AllRecords.h"
#include "protocol/Messages.h"
#include "protocol/PackedDetails.h"
#include "protocol/PacketInfo.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>

// The 16-bit units of a text field, as they are sent.
template <int N>
static std::u16string UnitsOf(const WText<N>& field) {
    std::u16string units(N, u'?');
    static_assert(sizeof(field) == N * 2);
    std::memcpy(units.data(), &field, sizeof field);
    return units;
}

TEST(WireText, IsCutBetweenCharacters) {
    // Of the five units the last is kept for the closing zero. The emoji takes two units: behind
    // ab both fit, behind abc only one would, so it is left out whole. A byte that is no UTF-8,
    // such as 0xFF, becomes U+FFFD, which reads back as EF BF BD.
    struct {
        const char* Text;
        std::u16string Units;
        const char* ReadBack;
    } cases[] = {
        {"", {u"\0\0\0\0\0", 5}, ""},       {"무사", {u"무사\0\0\0", 5}, "무사"},
        {"abcdef", {u"abcd\0", 5}, "abcd"}, {"ab😀", {u"ab\xD83D\xDE00\0", 5}, "ab😀"},
        {"abc😀", {u"abc\0\0", 5}, "abc"},   {"a\xFFz", {u"a\xFFFDz\0\0", 5}, "a\xEF\xBF\xBDz"},
    };
    for (const auto& test : cases) {
        WText<5> field("xxxx");
        field = test.Text;
        EXPECT_EQ(UnitsOf(field), test.Units) << test.Text;
        EXPECT_EQ(field.Text(), test.ReadBack);
    }
}

TEST(WireText, ReadsAFieldWithoutAnEnd) {
    WText<4> units;
    // Copying past the assignment gives a field without a closing zero, so Text() has to stop at
    // its size. 0xD800 is the first half of a pair whose second half is missing.
    std::memcpy(static_cast<void*>(&units), u"검객\xD800z", 8);
    EXPECT_EQ(units.Text(), "검객\xEF\xBF\xBDz");
    AText<3> bytes;
    std::memcpy(static_cast<void*>(&bytes), "abc", 3);
    EXPECT_EQ(bytes.Text(), "abc");
    bytes = "가"; // its three bytes leave no room for the closing zero
    EXPECT_TRUE(bytes.Empty());
}

TEST(PacketRecord, TakesOnlyListsThatFillItsArrays) {
    CP_Setting record;
    EXPECT_EQ(record.m_Header.wID[0], PROTOCOL::CM_SETTING);
    // The array has eight places: the ninth number is dropped and the record can still be sent.
    record.Fill(record.dwSettings, List<uint32_t>{1, 2, 3, 4, 5, 6, 7, 8, 9});
    EXPECT_FALSE(record.IsSpoilt());
    EXPECT_EQ(record.dwSettings[7], 8u);
    EXPECT_THROW(record.dwSettings[8], IndexError);
    // Six places would be without a value. That spoils the record, and RecordingNetwork::send
    // returns false for such a one.
    record.Fill(record.dwSettings, List<uint32_t>{1, 2});
    EXPECT_TRUE(record.IsSpoilt());
}

TEST(PacketRecord, EachIsHeldToItsLength) {
    namespace fs = std::filesystem;
    std::string held, loose;
    // The paths are relative, so the test has to run in the folder that holds src.
    for (const auto& file : fs::directory_iterator("src/protocol/layout")) held += Files::Read(file.path()).value();
    static const std::regex record(R"(struct (\w+)\s*: PacketRecord<)");
    for (const auto& file : fs::directory_iterator("src/protocol")) {
        if (!file.is_regular_file()) continue;
        const std::string declared = Files::Read(file.path()).value();
        // The brackets belong to the search, so that a name which only begins like another doesn't
        // pass. loose gathers the missing names, and one failure lists them together.
        for (std::sregex_iterator found(declared.begin(), declared.end(), record), end; found != end; ++found)
            if (const std::string name = (*found)[1]; !Contains(held, "sizeof(" + name + ")")) loose += name + "\n";
    }
    EXPECT_EQ(loose, "") << "src/protocol/layout/ lacks them";
}

static constexpr int Unused = MostMessages - 1; // no message has this id

TEST(PacketInfo, KnowsTheLengthOfEachServerMessage) {
    PacketInfo info;
    // A size of 0 means that there is no length for an id. MostMessages and the highest id that 16
    // bits can hold get this answer as well, instead of a read behind the table.
    struct {
        int Id, Size;
    } cases[] = {
        {PROTOCOL::SM_PING, 16},
        {PROTOCOL::SM_MYCHARACTERINFO, 29000},
        {PROTOCOL::SM_NOTE_LIST, 34812},
        {PROTOCOL::SM_RETURN_CHARSELECT, 20}, // the client has a message with this id, too
        {PROTOCOL::SM_WORLDCASTLE_INFO, 0},   // no server may send it
        {2, 0},                               // SM_DISCONNECTED, which has no record
        {Unused, 0},
        {MostMessages, 0}, // from here on an id is too high
        {std::numeric_limits<uint16_t>::max(), 0},
    };
    for (const auto& test : cases) EXPECT_EQ(info.GetSize(test.Id), test.Size) << test.Id;
}

TEST(Messages, OfTwoWithOneIdTheServersGivesTheName) {
    EXPECT_STREQ(NameOfMessage(PROTOCOL::SM_DIE), "SM_DIE") << "the other one, SM_SERVER_INFO, has no record";
    EXPECT_STREQ(NameOfMessage(PROTOCOL::CM_SUJIB_REGIST_2), "SM_DEBUFF_UPDATE_HP");
    EXPECT_STREQ(NameOfMessage(PROTOCOL::SM_TOTAL_PAYMENT), "SM_TOTAL_PAYMENT");
    // An unknown id gives an empty text and not a null pointer, which EXPECT_STREQ tells apart.
    EXPECT_STREQ(NameOfMessage(Unused), "");
}

TEST(ItemInfo, ReadsAndChangesEmblemSlots) {
    using namespace ItemDetail;
    // One slot fills 16 bits: the option has the lowest ten, the shape the next three, the rank
    // the top three. Option 5, shape 3 and rank 1 make 0x2C05.
    const auto slot = [](int option, EMBLEM_SHAPE_TYPE shape, EMBLEM_RANK rank) {
        return EmblemOption.Of(option) | EmblemShape.Of(ToInt(shape)) | EmblemRank.Of(ToInt(rank));
    };
    ItemInfo_New item;
    item.dwDetail = slot(5, EMBLEM_SHAPE_TYPE::MARTIAL_ARTS, EMBLEM_RANK::NORMAL) << BitsOfEmblem;
    EXPECT_EQ(item.dwDetail, 0b001'011'0000000101'0000000000000000u) << "rank, shape and option; then the first slot";
    EXPECT_EQ(item.GetEmblemOptionSubIdx(1), 5);
    EXPECT_EQ(item.GetEmblemShape(1), EMBLEM_SHAPE_TYPE::MARTIAL_ARTS);
    EXPECT_EQ(item.GetEmblemRank(1), EMBLEM_RANK::NORMAL);
    EXPECT_EQ(item.GetEmblemShape(0), EMBLEM_SHAPE_TYPE::CLOSE);
    // Only the option of slot 1 may change; its shape and the other slot are checked to be as
    // before.
    item.SetEmblemChangeType(1, 5, 9);
    EXPECT_EQ(item.GetEmblemOptionSubIdx(1), 9);
    EXPECT_EQ(item.GetEmblemShape(1), EMBLEM_SHAPE_TYPE::MARTIAL_ARTS);
    EXPECT_EQ(item.dwDetail & 0xFFFF, 0u) << "the first slot stays empty";
    item._ui32DetailThree = slot(0, EMBLEM_SHAPE_TYPE::CLOSE, EMBLEM_RANK::LEGEND);
    EXPECT_EQ(item.GetMaxRank(), EMBLEM_RANK::LEGEND);
}

TEST(RecordWords, OfABlowHoldItsResult) {
    constexpr uint32_t Missed = HitDetail::Missed, LifePercent = 42, Animation = 2;
    SP_Attack attack;
    // HitDetail writes the word and GetValue_Bit reads it, so both must agree on where each part
    // lies. Damage was not set and must read 0, so no other part may reach into its bits.
    attack._result =
        HitDetail::Outcome.Of(Missed) | HitDetail::LifePercent.Of(LifePercent) | HitDetail::Animation.Of(Animation);
    EXPECT_EQ(attack.GetValue_Bit(SP_Attack::Bit_Value::IsMiss), Missed);
    EXPECT_EQ(attack.GetValue_Bit(SP_Attack::Bit_Value::HpPer), LifePercent);
    EXPECT_EQ(attack.GetValue_Bit(SP_Attack::Bit_Value::AnimNum), Animation);
    EXPECT_EQ(attack.GetValue_Bit(SP_Attack::Bit_Value::Damage), 0u);
}

TEST(RecordWords, OfACharacterHoldItsAwakening) {
    PC_Info_New character;
    constexpr uint32_t Awakening = 5;
    character.dwDetail4 = PersonDetail::CanAwaken.Of(true) | PersonDetail::Awakening.Of(Awakening) |
                          PersonDetail::HasWholeAwakening.Of(true);
    EXPECT_EQ(character.GetValue_Bit(PC_Info_New::Bit_Value::AwakeTransIndex), Awakening);
    EXPECT_EQ(character.GetValue_Bit(PC_Info_New::Bit_Value::AwakeTransPageAll_Open), 1u);
    EXPECT_EQ(character.GetValue_Bit(static_cast<PC_Info_New::Bit_Value>(9)), 0u) << "no such part";
}

TEST(Relics, EachHasValuesOfItsOwn) {
    constexpr int Parts = SP_RELICS_LIST::PartsOfRelic, Relic = 2, Part = 5, InNoList = SP_RELICS_LIST::Relics;
    auto relics = std::make_unique<SP_RELICS_LIST>();
    relics->i16ClimaxIndex[Relic * Parts + Part] = 7;
    EXPECT_EQ(relics->GetClimaxValue(Relic, Part), 7);
    // (Relic - 1) * Parts + Parts + Part is the same place in the flat array as Relic * Parts +
    // Part, which holds 7. So the part has to be checked by itself, not just the sum.
    EXPECT_EQ(relics->GetClimaxValue(Relic - 1, Parts + Part), 0) << "not the neighbour's value";
    EXPECT_EQ(relics->GetClimaxValue(InNoList, 0), 0);
}
