/*
 * Turns result codes into texts and shows them. Reading the table stores a translated text and a
 * way of showing it for each code. TellRefusal leaves both to UseMsg, unless its caller names
 * other words, which are shown as a toast whatever way the table gives.
 */
#include "tables/TextData_ErrorMsg.h"

#include "engine/Log.h"
#include "game/GameScreen.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "tables/ResultCodes.h"
#include "tables/TableReader.h"

TextData_ErrorMsg& TextDataHolder::GetTextData_ErrorMsg() {
    return Held<TextData_ErrorMsg>();
}
static const TableResource errorMsg("Harvolen_ErrorMsg", TextDataHolder::GetTextData_ErrorMsg,
                                    &TextData_ErrorMsg::ReadTextData);

bool TextData_ErrorMsg::ReadTextData(std::string_view text) {
    m_dicTextData_ErrorMsg.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Shown = 2 };
        auto* message = NewRow<_TextData_ErrorMsg>();
        row.Read(0, message->_iErrorIndex);
        // The text isn't taken from the row but looked up by a key made from the code: 17 gives
        // TextData.ErrorMsg.Message.17. It's translated once, here, so it stays as it is until the
        // table is read again.
        message->_Str_msg = Localization::Translate(KeyOfRefusal(ENUM_ALL_ERROR{message->_iErrorIndex}));
        // Continues at column 2, since column 1 isn't used.
        row.Read(Shown, message->_i32Type);
        m_dicTextData_ErrorMsg.Add(message->_iErrorIndex, message);
    });
}

std::string TextData_ErrorMsg::GetErrorMsg(int i32MsgNum) const {
    const _TextData_ErrorMsg* message = m_dicTextData_ErrorMsg.Get(i32MsgNum);
    return message ? message->_Str_msg : fmt::format("Error Message({})", i32MsgNum);
}

std::string TextData_ErrorMsg::TextOfRefusal(int result, const char* words) const {
    return words ? Words(words) : GetErrorMsg(result);
}

bool TextData_ErrorMsg::UseMsg(int i32MsgNum) const {
    if (i32MsgNum != 0) Requests::Refused();
    const std::string text = TextOfRefusal(i32MsgNum);
    const _TextData_ErrorMsg* message = m_dicTextData_ErrorMsg.Get(i32MsgNum);
    // Without a row, the text is the number itself, such as "Error Message(17)", and there is no
    // way to choose from, so it's told as a refusal.
    if (!message) {
        GameScreen::Refuse(text);
        return false;
    }
    switch (message->_i32Type) {
    case _TextData_ErrorMsg::Toast: GameScreen::Toast(text); break;
    case _TextData_ErrorMsg::Dialog: GameScreen::Refuse(text); break;
    case _TextData_ErrorMsg::GoodNews: GameScreen::Toast(text, true); break;
    default: Log::Info("Error Type - {}, Index - {}", message->_i32Type, i32MsgNum);
    }
    return true;
}

const char* KeyOfRefusal(ENUM_ALL_ERROR enum_TextdataErrorMsg) {
    static std::map<int, std::string> keys; // they stay, since others keep the pointers
    // A new code gets an empty string here, which the next line fills. Later calls for the code
    // find it and return the same pointer. A std::map leaves its entries in place when others are
    // added, so earlier pointers stay valid.
    std::string& key = keys[enum_TextdataErrorMsg];
    if (key.empty()) key = fmt::format("TextData.ErrorMsg.Message.{}", static_cast<int>(enum_TextdataErrorMsg));
    return key.c_str();
}

void TellRefusal(int result, const char* words) {
    const TextData_ErrorMsg& messages = TextDataHolder::GetTextData_ErrorMsg();
    if (!words) {
        messages.UseMsg(result);
        return;
    }
    // UseMsg isn't called on this path, so the refusal has to be reported here.
    Requests::Refused();
    GameScreen::Toast(messages.TextOfRefusal(result, words));
}
