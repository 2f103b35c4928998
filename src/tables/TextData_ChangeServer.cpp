/*
 * Reads the server list into two dictionaries that share one object for each row, so a change made
 * through one shows in the other.
 */
#include "tables/TextData_ChangeServer.h"

#include "tables/TableReader.h"

TextData_ChangeServer& TextDataHolder::GetTextData_ChangeServer() {
    return Held<TextData_ChangeServer>();
}
static const TableResource changeServer("Harvolen_ChangeServer", TextDataHolder::GetTextData_ChangeServer,
                                        &TextData_ChangeServer::ReadTextData);

bool TextData_ChangeServer::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* server = NewRow<_TextData_ChangeServer>();
        row.Read(0, server->iIndex, server->str_ServerName, server->iServerIndex, server->iAvailable);
        m_dicTextData_ChangeServer.Add(server->iIndex, server);
        // A row with iIndex 3 and iServerIndex 12 is stored under 3 above and under 12 here, where
        // GetTextdata(12) finds it.
        m_dic_ServerIndex.Add(server->iServerIndex, server);
    });
}

_TextData_ChangeServer* TextData_ChangeServer::GetTextdata(int iServerIndex) const {
    return m_dic_ServerIndex.Get(iServerIndex);
}
