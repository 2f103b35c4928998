// Draws the sprites that no content pack brings.
//
// What is drawn follows from the words in the name. The SpriteArt_*.cpp files have lists of such words at their ends.
// If several rows fit, the one with the most words is used, then the one whose words come first in the name. Numbers,
// colours and grades in the name vary the drawing.
//
//   buttons     UI_Btn1 (plain), UI_Btn2 Button_00 (golden), UI_Btn3 Button_02 (red, to refuse), Button_04 (disabled)
//   surfaces    Panel_Window Tab_On Slot …
//   marks       Icon_Close Icon_Plus Icon_Lock Icon_Flag …
//   things      Icon_Sword_3 Icon_Hat_1 Item_RiceSack Icon_FoxTail Icon_Gem_Red_2 EightStone_Black_1 …
//   with signs  Item_Ticket_Blue_Coat Item_Talisman_Breeze Item_Book_Red_Fist Icon_Stone_Orange_Upwards …
//               Also Scroll, Contract, Sheet, Medal, Pill and Pouch, each with any sign of SpriteArt_Signs.cpp
//   skills      Skill_Fire_WhirlCut: Skill_, Buff_ or Debuff_ with a power and a sign. The powers are Fire Ice Wind
//               Thunder Poison Light Dark Earth Blood
//   people      Face_Man_Smith, Form_Reaper (a form that players can turn into), Hero_ with a job, also with Woman
//   beasts      Monster_Tiger_White, the same names as in the field
//   places      BG_Dungeon_Mine Loading_1 Guide_Move_2 …
//   the title   Valley_Sky Valley_Hills Title_Mu …, the layers of the title screen
//
// art_sheet draws many of them into one picture: JOBS=2 scripts/build client art_sheet, then
// build/client/art_sheet sheet.png 64 <names.txt. SpriteNamesTest checks that something is drawn for each
// sprite in the content, and that neighbours differ by more than their colours.
#pragma once

#include "engine/draw/Picture.h"

std::shared_ptr<const Picture> DrawSprite(std::string_view name);
// Whether something is drawn for a name; all others get a grey parcel.
bool IsSpriteDrawn(std::string_view name);
