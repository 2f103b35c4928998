// Scrambles the messages between the game and its server. The key starts anew with each group of four bytes, so that a
// message can be read as far as it has arrived. One to three bytes at the end stay unscrambled.
#pragma once

#include "engine/Containers.h"

class Crypt {
public:
    // The key's three integers are factor, summand and start, and the server must know them, too. False for any other
    // count, and then nothing changes. Call this only while no connection carries messages.
    bool setCryptKey(bool bUse, const List<int>& key);

    void encrypt(uint8_t* pData, size_t nSize) const;
    void decrypt(uint8_t* pData, size_t nSize) const;

private:
    bool m_bFun = false;
    // Only the lower halves of the integers are kept, since the upper halves never affect a byte.
    uint16_t m_ConstKey1 = 0, m_ConstKey2 = 0, m_DynamicKey = 0;
};
