/*
 * Lists the enumerators and their text for the item book, area and record enums, with one
 * MembersOf overload per enum chosen by argument type and a constant table behind each.
 */
#include "game/EnumNames.h"

EnumMembers MembersOf(ItemBookListType) {
    using enum ItemBookListType;
    static constexpr EnumMember members[] = {{All, "All"}, {Achieved, "Achieved"}, {NotAchieved, "NotAchieved"}};
    return members;
}

EnumMembers MembersOf(ItemBookClass) {
    using enum ItemBookClass;
    // The rows read across, then down. Count is listed like the others, giving eight rows, so code
    // that walks the table to show choices meets Count as well and has to skip it if it is
    // unwanted.
    static constexpr EnumMember members[] = {{Noraml, "Noraml"}, {Common, "Common"}, {Uncommon, "Uncommon"},
                                             {Rare, "Rare"},     {Hero, "Hero"},     {Legend, "Legend"},
                                             {Event, "Event"},   {Count, "Count"}};
    return members;
}

EnumMembers MembersOf(FilterType) {
    using enum FilterType;
    static constexpr EnumMember members[] = {{NotCheck, "NotCheck"}, {Check, "Check"}};
    return members;
}

EnumMembers MembersOf(ItemBookType) {
    using enum ItemBookType;
    static constexpr EnumMember members[] = {{Dogam, "Dogam"}, {Sujib, "Sujib"}, {SkillBook, "SkillBook"}};
    return members;
}

EnumMembers MembersOf(ItemBookListTab) {
    using enum ItemBookListTab;
    // Event is also in ItemBookClass and AreaType; function-local using enum keeps the three
    // apart.
    static constexpr EnumMember members[] = {{Equip, "Equip"}, {Etc, "Etc"}, {Event, "Event"}};
    return members;
}

EnumMembers MembersOf(AreaType) {
    using enum AreaType;
    static constexpr EnumMember members[] = {
        {Normal, "Normal"}, {Boss, "Boss"}, {Dungeon, "Dungeon"}, {Event, "Event"}, {Spacial, "Spacial"}};
    return members;
}

EnumMembers MembersOf(Enum_DogamCondition) {
    using enum Enum_DogamCondition;
    static constexpr EnumMember members[] = {{None, "None"}, {Collect, "Collect"}, {Reward, "Reward"}};
    return members;
}

EnumMembers MembersOf(RecordType) {
    using enum RecordType;
    static constexpr EnumMember members[] = {{Record, "Record"}, {Tale, "Tale"}};
    return members;
}
