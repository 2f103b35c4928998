// The effects of the interface that are taken by number.
#pragma once

namespace IconEffect { // GameEffects::OutPoolEffect_UI_ItemIcon_Set: on an icon
enum : int { Check, Check2, Select, Square, Circle, Zodiac, Book, RewardBox, LowCheck };
} // namespace IconEffect

namespace RowEffect { // GameEffects::OutPoolEffect_UI_ListItem: on a row, a tab or a slot
enum : int {
    Select,
    SelectedTab,
    SelectedIcon,
    SelectedBook,
    SelectedFunction,
    BookComplete,
    WhiteBox,
    RedBox,
    GreenBox,
    BlueBox,
    PurpleBlood,
    YellowBlood,
    RewardSlot
};
} // namespace RowEffect
