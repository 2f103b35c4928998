/*
 * Sets up one panel for each of the four kinds by handing RedrawPanel a RedrawKind and three text
 * functions. The classes override nothing, so lists, clicks and requests are handled by the base,
 * and a change there reaches all four.
 */
#include "ui/draws/RedrawPanels.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"

COMPONENT(MapaeRedrawCon, RedrawPanel, FIELDS(), ACTIONS())
COMPONENT(Control_EightStone_Redraw, RedrawPanel, FIELDS(), ACTIONS())
COMPONENT(Control_SuhoRedraw, RedrawPanel, FIELDS(), ACTIONS())
COMPONENT(Control_TransformRedraw, RedrawPanel, FIELDS(), ACTIONS())

MapaeRedrawCon::MapaeRedrawCon()
    : RedrawPanel({.Pieces = RedrawKinds::Tablets,
                   .Name = [] { return Words("UI.Redraw.Name.Mapae"); },
                   .Confirm =
                       [] {
                           // Put together when Ask needs it and not in the constructor. It follows
                           // the coloured name of the piece, so it has to read on from that name.
                           return Words("MapaeRedrawCon.ClickConfirm.138.15") + "\n\n" +
                                  Words("MapaeRedrawCon.ClickConfirm.139.20");
                       },
                   .Change =
                       [] {
                           return Words("MapaeRedrawCon.ClickChange.167.139") + "\n\n" +
                                  TextColours::WarningText(Words("MapaeRedrawCon.ClickChange.169.13"));
                       }}) {}

Control_EightStone_Redraw::Control_EightStone_Redraw()
    : RedrawPanel({.Pieces = RedrawKinds::ZodiacStones,
                   .Name = [] { return Words("UI.Redraw.Name.ZodiacStone"); },
                   .Confirm = [] { return Words("Control_EightStone_Redraw.ClickConfirm.107.15"); },
                   .Change =
                       [] {
                           // Only the second text goes through WarningText; the question before it
                           // is passed on as it is.
                           return Words("UI.EightStone.Redraw.MSG.3") + "\n\n" +
                                  TextColours::WarningText(Words("UI.EightStone.Redraw.MSG.4"));
                       }}) {}

// These functions can't capture anything, because Kind stores them as plain function pointers.
Control_SuhoRedraw::Control_SuhoRedraw()
    : RedrawPanel({.Pieces = RedrawKinds::Guardians,
                   .Name = [] { return Words("UI.MAIN.ICON.PET"); },
                   .Confirm = [] { return Words("UI.SUHO.COMFIRM") + "\n\n" + Words("UI.SUHO.CANT.REDRAW.CONFIRM"); },
                   .Change =
                       [] {
                           return Words("UI.SUHO.REDRAW.CONFIRM") + "\n\n" +
                                  TextColours::WarningText(Words("UI.SUHO.REDRAW.SAME.GRADE"));
                       }}) {}

Control_TransformRedraw::Control_TransformRedraw()
    : RedrawPanel(
          {.Pieces = RedrawKinds::Transforms,
           .Name = [] { return Words("UI.Transform.Title"); },
           .Confirm = [] { return Words("UI.Transform.Redraw.MSG.1") + "\n\n" + Words("UI.Transform.Redraw.MSG.2"); },
           .Change =
               [] {
                   // One line break stands before the warning here, where the other three kinds
                   // leave a blank line.
                   return Words("UI.Transform.Redraw.MSG.3") + "\n" +
                          TextColours::WarningText(Words("UI.Transform.Redraw.MSG.4"));
               }}) {}
