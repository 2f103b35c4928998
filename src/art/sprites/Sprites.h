// Draws the sprites that no content pack brings.
//
// Words in a name choose the art, for instance:
//   buttons     UI_Btn1 Button_04 (off), UI_Btn2 Button_00 (on), UI_Btn3 Button_02 (refuse), Button_01 Button_05
//   surfaces    Panel_Window Panel_Inner Panel_Row Panel_RowSelected Panel_Title Panel_Tooltip Panel_Hud Panel_Input
//               Tab_On Tab_Off Gauge_Frame Gauge_Red Gauge_Blue Gauge_Gold Gauge_Green Scroll_Track Scroll_Handle
//               Toggle_On Toggle_Off Slot WhiteBox WhiteCircle BG_…
//   items       Sword Spear Bow Fan Claw Gun Needle Armor Helmet Gloves Pauldrons Boots Ring Necklace Potion Scroll
//               Book Gem Ore Herb Meat Fish Wood Box Key Ticket Pouch …, with a number for the variant
//               ("Item_Sword_03")
//   heroes      Hero_ with the job (Sword Archer Sorcerer Monk Doctor Fighter Gunner), and Woman
//   faces       Face_ Portrait_ with Man or Woman; Monster_ with its kind (Wolf, Tiger, 산적, …)
//   skills      Skill_ with Fire Ice Wind Thunder Poison Light Dark Earth, or an element by the name
#pragma once

#include "engine/draw/Picture.h"

std::shared_ptr<const Picture> DrawSprite(std::string_view name);
// Whether the words of a name tell what to draw; a grey parcel stands for all others.
bool IsSpriteDrawn(std::string_view name);
