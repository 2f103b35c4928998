#include "game/EnumNames.h"

EnumMembers MembersOf(ImageType) {
    using enum ImageType;
    static constexpr EnumMember members[] = {{PNG, "PNG"}, {JPG, "JPG"}};
    return members;
}

EnumMembers MembersOf(ToolStick_STATE) {
    using enum ToolStick_STATE;
    static constexpr EnumMember members[] = {{STOP, "STOP"}, {TOUCH, "TOUCH"}, {DRAG, "DRAG"}};
    return members;
}

EnumMembers MembersOf(ToolTouchUIContainer_STATE) {
    using enum ToolTouchUIContainer_STATE;
    static constexpr EnumMember members[] = {{STOP, "STOP"}, {TOUCH, "TOUCH"}, {DRAG, "DRAG"}};
    return members;
}

EnumMembers MembersOf(RESOURCE_TYPE) {
    using enum RESOURCE_TYPE;
    static constexpr EnumMember members[] = {{BUNDLE, "BUNDLE"}, {DIRECT_FOLDER, "DIRECT_FOLDER"}};
    return members;
}

EnumMembers MembersOf(SkillToolTouchUIContainer_STATE) {
    using enum SkillToolTouchUIContainer_STATE;
    static constexpr EnumMember members[] = {{STOP, "STOP"}, {TOUCH, "TOUCH"}, {DRAG, "DRAG"}};
    return members;
}

EnumMembers MembersOf(PlayToolTouchUIContainer_STATE) {
    using enum PlayToolTouchUIContainer_STATE;
    static constexpr EnumMember members[] = {{STOP, "STOP"}, {TOUCH, "TOUCH"}, {DRAG, "DRAG"}};
    return members;
}

EnumMembers MembersOf(TASK_TYPE) {
    using enum TASK_TYPE;
    static constexpr EnumMember members[] = {{NONE, "NONE"},   {MOVE, "MOVE"},     {DIE, "DIE"},
                                             {RIDE, "RIDE"},   {GETOFF, "GETOFF"}, {ATTACK, "ATTACK"},
                                             {SKILL, "SKILL"}, {PUSH, "PUSH"},     {PULL, "PULL"}};
    return members;
}

EnumMembers MembersOf(TOOL_ANIMATION_TYPE) {
    using enum TOOL_ANIMATION_TYPE;
    static constexpr EnumMember members[] = {
        {RIDE, "RIDE"},       {STAND, "STAND"},     {IDLE1, "IDLE1"},     {IDLE2, "IDLE2"},     {IDLE3, "IDLE3"},
        {WALK, "WALK"},       {RUN, "RUN"},         {ATTACK1, "ATTACK1"}, {ATTACK2, "ATTACK2"}, {SKILL1, "SKILL1"},
        {SKILL2, "SKILL2"},   {HIT, "HIT"},         {DIE, "DIE"},         {H_STAND, "H_STAND"}, {H_IDLE1, "H_IDLE1"},
        {H_IDLE2, "H_IDLE2"}, {H_IDLE3, "H_IDLE3"}, {H_WALK, "H_WALK"},   {H_RUN, "H_RUN"},     {H_HIT, "H_HIT"}};
    return members;
}

EnumMembers MembersOf(PCJobTest) {
    using enum PCJobTest;
    static constexpr EnumMember members[] = {{SwordsMan, "SwordsMan"}, {Archer, "Archer"}, {Magician, "Magician"},
                                             {Monk, "Monk"},           {Doctor, "Doctor"}, {Fighter, "Fighter"}};
    return members;
}

EnumMembers MembersOf(Spine_Type) {
    using enum Spine_Type;
    static constexpr EnumMember members[] = {{Select, "Select"}, {Create, "Create"}};
    return members;
}

EnumMembers MembersOf(RangeSlider_Axis) {
    using enum RangeSlider_Axis;
    static constexpr EnumMember members[] = {{Horizontal, "Horizontal"}, {Vertical, "Vertical"}};
    return members;
}

EnumMembers MembersOf(SoundType) {
    using enum SoundType;
    static constexpr EnumMember members[] = {{자동사용, "자동사용"},
                                             {퀵슬롯내릴때, "퀵슬롯내릴때"},
                                             {퀵슬롯올릴때, "퀵슬롯올릴때"},
                                             {캐릭터변경시, "캐릭터변경시"},
                                             {게임시작화면나올때, "게임시작화면나올때"},
                                             {캐릭터선택창입장, "캐릭터선택창입장"},
                                             {버튼클릭, "버튼클릭"},
                                             {내_스텟오를때, "내_스텟오를때"},
                                             {내_스텟내려갈때, "내_스텟내려갈때"},
                                             {강화_시도, "강화_시도"},
                                             {강화_성공, "강화_성공"},
                                             {강화_유지, "강화_유지"},
                                             {강화_하향, "강화_하향"},
                                             {강화_파괴, "강화_파괴"},
                                             {세공_시도, "세공_시도"},
                                             {세공_결과, "세공_결과"},
                                             {속성_시도, "속성_시도"},
                                             {속성_성공, "속성_성공"},
                                             {속성_유지, "속성_유지"},
                                             {속성_하향, "속성_하향"},
                                             {문파성_클릭, "문파성_클릭"},
                                             {공성_선포_1, "공성_선포_1"},
                                             {공성_선포_2, "공성_선포_2"},
                                             {공성_선포취소, "공성_선포취소"},
                                             {공성_필드입장, "공성_필드입장"},
                                             {공성_메세지_승리, "공성_메세지_승리"},
                                             {공성_메세지_무승부, "공성_메세지_무승부"},
                                             {공성_메세지_패배, "공성_메세지_패배"},
                                             {공성_종료, "공성_종료"}};
    return members;
}
