#include "ui/framework/UICon.h"

#include "engine/template/Optional.h"
#include "engine/ui/Button.h"

COMPONENT(UICon, Component,
          FIELDS(WinType, SLayer, GroupIndex, SavemodeOpen, DrawsField, KeepsVolume, AsksNothing, TakesAttention,
                 WorldDisableButtons, Shade),
          ACTIONS(Close))
// Few windows have buttons that the world server doesn't allow, and most need no Shade, as they always darken what lies
// below.
OPTIONAL(UICon, WorldDisableButtons, Shade)

EnumMembers MembersOf(WindowGroup) {
    using enum WindowGroup;
    static constexpr EnumMember names[] = {
        {None, "None"}, {DungeonLists, "DungeonLists"}, {StaysOpen, "StaysOpen"}, {LeavesGoodsBar, "LeavesGoodsBar"}};
    return names;
}
