/*
 * Reads the moves of the camera into rows that are found by their number. Most columns hold one
 * value, and the last four hold lists of steps.
 */
#include "tables/combat/TextData_CameraAction.h"

#include "tables/TableReader.h"

TextData_CameraAction& TextDataHolder::GetTextData_CameraAction() {
    return Held<TextData_CameraAction>();
}
static const TableResource cameraAction("Harvolen_CameraAction", TextDataHolder::GetTextData_CameraAction,
                                        &TextData_CameraAction::ReadTextData);

bool TextData_CameraAction::ReadTextData(std::string_view text) {
    m_dicTextData_CameraAction.Clear();
    return ReadWholeTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { ZoomTimes = 13 };
        auto* action = NewRow<_TextData_CameraAction>();
        row.Read(0, action->iIndex, action->fZoom_Speed, action->fZoom_Move, action->fCamera_Speed,
                 action->fCamera_Move, action->fCamera_Height, action->fCamera_Angle, action->iCamera_LookAt,
                 action->fCamera_BlurDelay, action->fBlur_Amount, action->fBlur_Radius, action->fBlur_Focusing,
                 action->fAction_RetrunDelay);
        // Columns 13 to 16 belong to the four lists in the order written here. Values that aren't
        // above 0 are dropped from each list separately: the parts 0.5, 0 and 1 leave two steps,
        // so a position counts the remaining values and not the parts of the cell.
        int column = ZoomTimes;
        for (List<float>* steps : {&action->fZoom_DetailTime, &action->fZoom_DetailSpeed, &action->fCamera_DetailTime,
                                   &action->fCamera_DetailSpeed})
            for (Cell step : row[column++].Split())
                if (float value = step.To<float>(); value > 0) steps->Add(value);
        m_dicTextData_CameraAction.Add(action->iIndex, action);
    });
}
