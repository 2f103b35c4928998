// Draws the sprites that no content pack brings.
//
// The words of a name choose the art; of two that fit, the one with more words, then the one that the name speaks of
// first. SpriteArt_*.cpp list them at their ends. Numbers, colours and grades vary what is drawn.
//
//   buttons     UI_Btn1 (plain), UI_Btn2 Button_00 (golden), UI_Btn3 Button_02 (red, to refuse), Button_04 (dead)
//   surfaces    Panel_Window Tab_On Slot …
//   marks       Icon_Close Icon_Plus Icon_Lock Icon_Flag …
//   things      Icon_Sword_3 Icon_Hat_1 Item_RiceSack Icon_FoxTail Icon_Gem_Red_2 EightStone_Black_1 …
//   with signs  Item_Ticket_Blue_Coat Item_Talisman_Breeze Item_Book_Red_Fist Icon_Stone_Orange_Upwards …
//               Scroll, Contract, Sheet, Medal, Pill, Pouch, too: each goes with any sign of SpriteArt_Signs.cpp
//   skills      Skill_Fire_WhirlCut: Skill_, Buff_ or Debuff_ with a power and a sign. The powers are Fire Ice Wind
//               Thunder Poison Light Dark Earth Blood
//   people      Face_Man_Smith, Form_Reaper (whom one can turn into), Hero_ with a job, and Woman
//   beasts      Monster_Tiger_White, as they are called in the field
//   places      BG_Dungeon_Mine Loading_1 Guide_Move_2 …
//   the title   Valley_Sky Valley_Hills Title_Mu …, layers that move one before the other
//
// art_sheet draws many of them into one picture: JOBS=2 scripts/build client art_sheet, then
// build/client/art_sheet sheet.png 64 <names.txt. SpriteNamesTest holds that the content names none that isn't drawn,
// and that neighbours differ by more than their colours.
#pragma once

#include "engine/draw/Picture.h"

std::shared_ptr<const Picture> DrawSprite(std::string_view name);
// Whether the words of a name tell what to draw; a grey parcel stands for all others.
bool IsSpriteDrawn(std::string_view name);
