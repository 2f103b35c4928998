// Draws the sprites that no content pack brings.
//
// What is drawn follows from the words in the name. The SpriteArt_*.cpp files have lists of such words at their ends.
// To change a picture, look for its words: git grep '"fox tail"' src/art/sprites finds the function that draws
// "Icon_FoxTail_Rare_Red". If several rows fit, the one with the most words is used, then the one whose words come
// first in the name. Numbers, colours and grades in the name vary the drawing. Sprites.cpp lists names whose words say
// nothing about the picture.
//
// No row is asked for names that begin with Skill_, Buff_, Debuff_, Form_, Hero_, Mon_ or NPC_, or like a place: BG_
// Loading_ Guide_ Castle_ Level_. The same holds for names with one of the words Monster Face Portrait Basic Kiin Sc
// Gwi Cheon, unless they begin with Icon_ or Item_: those always show a thing. Sprites.cpp lists all of these in
// `subjects`.
//
//   Surfaces    UI_Btn1 (a plain button), UI_Btn2 Button_00 (golden), UI_Btn3 Button_02 (red, to refuse), Button_04
//               (disabled), Panel_Window Tab_On Slot …
//   Marks       small signs of the interface: Icon_Close Icon_Plus Icon_Lock Icon_Flag …
//   Pursuits    what players do and where they go: Icon_WorldMap Icon_Anvil Icon_TwoFriends …
//   Weapons     Icon_Sword_3 …
//   Clothes     Icon_Hat_1 …
//   Spoils      what monsters leave, food and medicine: Icon_FoxTail Item_RiceSack Item_Potion_Red_2 …
//   Goods       money, medals and containers: Goods_00 Item_Chest_Gold Icon_Emblem_1_6 …
//   Stones      Icon_Gem_Red_2 EightStone_Black_1 Icon_Zodiac_12 …
//   Tablets     what horses are borrowed with: Icon_Mapae_3_Spotted …
//   Relics      Relic_Crown …
//   Papers      Item_Ticket_Blue_Coat Item_Talisman_Breeze Item_Book_Red_Fist …, also Scroll, Contract and Sheet
//   Signs       the signs on papers, and on each Stone, Medal, Pill and Pouch: Icon_Stone_Orange_Upwards …
//   Skills      Skill_Fire_WhirlCut: Skill_, Buff_ or Debuff_ with a power and a sign. The powers are Fire Ice Wind
//               Thunder Poison Light Dark Earth Blood
//   Portraits   Face_Man_Smith …
//   Forms       Form_Reaper (a form that players can turn into) …
//   Beasts      Monster_Tiger_White …, the same names as in the field; the heads of many are in Heads
//   Dungeons    BG_Dungeon_Mine …; other places are in Castles, Landscapes (also Loading_1 …), WorldMap and Guides, and
//               what stands in many of them, such as a pine, in PlaceParts
//   Films       BG_Film_Dawn_Sky Film_Petal …
//   Valley      the layers of the title screen: Valley_Sky Valley_Hills Title_Mu …
//
// Hero_ with a job, also with Woman, is a figure of the field (art/field/).
//
// art_sheet draws many of them into one picture: JOBS=2 scripts/build client art_sheet, then
// build/client/art_sheet sheet.png 64 <names.txt. SpriteNamesTest checks that something is drawn for each
// sprite in the content, and that neighbours differ by more than their colours.
#pragma once

#include "engine/draw/Picture.h"

std::shared_ptr<const Picture> DrawSprite(std::string_view name);
// Whether something is drawn for a name; all others get a grey parcel.
bool IsSpriteDrawn(std::string_view name);
// A clan's whole mark, for places that have room for only one picture.
std::shared_ptr<const Picture> DrawClanMark(int symbol, const Color& symbolColor, int border, const Color& borderColor);
