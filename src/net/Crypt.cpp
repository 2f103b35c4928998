// Every byte that arrives is unscrambled here. With O3 the compiler works on several groups of bytes at once.
#pragma GCC push_options
#pragma GCC optimize("O3")

#include "net/Crypt.h"

#include "engine/ForAllProcessors.h"

bool Crypt::setCryptKey(bool bUse, const List<int>& key) {
    if (key.Count() != 3) return false;
    m_bFun = bUse;
    m_ConstKey1 = static_cast<uint16_t>(key[0]);
    m_ConstKey2 = static_cast<uint16_t>(key[1]);
    m_DynamicKey = static_cast<uint16_t>(key[2]);
    return true;
}

// The upper byte of the key scrambles one byte. The scrambled byte then changes the key for the next one.
static uint16_t NextKey(uint16_t key, uint8_t scrambled, uint16_t factor, uint16_t summand) {
    return static_cast<uint16_t>(static_cast<uint16_t>(key + scrambled) * factor + summand);
}

void Crypt::encrypt(uint8_t* pData, size_t nSize) const {
    if (!m_bFun) return;
    for (size_t at = 0; at + 4 <= nSize; at += 4) {
        uint16_t key = m_DynamicKey;
        for (size_t i = at; i < at + 4; i++) {
            pData[i] ^= static_cast<uint8_t>(key >> 8);
            key = NextKey(key, pData[i], m_ConstKey1, m_ConstKey2);
        }
    }
}

// Written out byte by byte, so that the compiler sees that the groups don't depend on each other.
FOR_ALL_PROCESSORS void Crypt::decrypt(uint8_t* pData, size_t nSize) const {
    if (!m_bFun) return;
    const uint16_t factor = m_ConstKey1, summand = m_ConstKey2, key0 = m_DynamicKey;
    for (size_t at = 0; at + 4 <= nSize; at += 4) {
        const uint8_t byte0 = pData[at], byte1 = pData[at + 1], byte2 = pData[at + 2], byte3 = pData[at + 3];
        const uint16_t key1 = NextKey(key0, byte0, factor, summand);
        const uint16_t key2 = NextKey(key1, byte1, factor, summand);
        const uint16_t key3 = NextKey(key2, byte2, factor, summand);
        pData[at] = static_cast<uint8_t>(byte0 ^ key0 >> 8);
        pData[at + 1] = static_cast<uint8_t>(byte1 ^ key1 >> 8);
        pData[at + 2] = static_cast<uint8_t>(byte2 ^ key2 >> 8);
        pData[at + 3] = static_cast<uint8_t>(byte3 ^ key3 >> 8);
    }
}

#pragma GCC pop_options // files of the same batch follow
