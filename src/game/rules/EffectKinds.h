// The numbers of the effects that windows show.
#pragma once

namespace IconEffect { // for GameEffects::OutPoolEffect_UI_ItemIcon_Set: effects on an icon
enum : int { Check, Check2, Select, Square, Circle, Zodiac, Book, RewardBox, LowCheck };
} // namespace IconEffect

namespace RowEffect { // for GameEffects::OutPoolEffect_UI_ListItem: effects on a row, a tab or a slot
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
