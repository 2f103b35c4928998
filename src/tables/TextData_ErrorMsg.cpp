#include "tables/TextData_ErrorMsg.h"

#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_ErrorMsg& TextDataHolder::GetTextData_ErrorMsg() {
    return Held<TextData_ErrorMsg>();
}
static const TableResource resource("Harvolen_ErrorMsg", TextDataHolder::GetTextData_ErrorMsg,
                                    &TextData_ErrorMsg::ReadTextData);

bool TextData_ErrorMsg::ReadTextData(std::string_view text) {
    m_dicTextData_ErrorMsg.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        auto* message = NewRow<_TextData_ErrorMsg>();
        row.Read(0, message->_iErrorIndex);
        message->_Str_msg = Localization::Translate(fmt::format("TextData.ErrorMsg.Message.{}", message->_iErrorIndex));
        row.Read(2, message->_i32Type);
        m_dicTextData_ErrorMsg.Add(message->_iErrorIndex, message);
    });
}

std::string TextData_ErrorMsg::GetErrorMsg(int i32MsgNum) const {
    const _TextData_ErrorMsg* message = m_dicTextData_ErrorMsg.Get(i32MsgNum);
    return message ? Localization::Translate(message->_Str_msg) : fmt::format("Error Message({})", i32MsgNum);
}
