/*
 * Checks the digests against known values, and the text forms, packing and wallet functions mainly
 * by going there and back. Broken input must end in an `Error`, not in a partial result. The
 * wallet test follows one key through public key, address, signature and recovered signer.
 */
#include "base/Digest.h"

#include <gtest/gtest.h>

#include "base/Error.h"

TEST(Digest, MatchesPublishedValues) {
    const char* fox = "The quick brown fox jumps over the lazy dog";
    EXPECT_EQ(ToHex(Sha1("abc")), "a9993e364706816aba3e25717850c26c9cd0d89d");
    EXPECT_EQ(ToHex(Sha256("abc")), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    EXPECT_EQ(ToHex(Md5("abc")), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(ToHex(HmacSha1("key", fox)), "de7c9b85b8b78aa6bc8a7a36f70a90701c9db4d9");
    EXPECT_EQ(ToHex(HmacSha256("key", fox)), "f7bc83f430538424b13298e6aa6fb143ef4d59a14946175997479dbc2d1a3cd8");
    EXPECT_EQ(ToHex(Keccak256("")), "c5d2460186f7233c927e7db2dcc703c0e500b653ca82273b7bfad8045d85a470");
    EXPECT_EQ(Crc32("123456789"), 0xcbf43926u);
}

TEST(Digest, TextFormsRoundTripAndRefuseBrokenOnes) {
    // Lengths 0 to 3 meet each case of Base64 padding. The last text needs its length given, since
    // it starts with a zero byte.
    for (std::string bytes : {std::string(), std::string("a"), std::string("ab"), std::string("\0\xFF\x10", 3)}) {
        EXPECT_EQ(FromBase64(ToBase64(bytes)), bytes);
        EXPECT_EQ(FromHex(ToHex(bytes)), bytes);
    }
    EXPECT_EQ(ToBase64("ab"), "YWI=");
    EXPECT_EQ(FromBase64("YW\r\nI="), "ab");
    // In turn: an unfinished group, data after padding, three padding signs, a foreign character
    // and nothing but padding.
    for (const char* text : {"YWI", "YW=I", "Y===", "Y*I=", "===="}) EXPECT_THROW(FromBase64(text), Error) << text;
    EXPECT_THROW(FromHex("0g"), Error);
    EXPECT_THROW(FromHex("abc"), Error);

    std::string guid = NewGuid();
    EXPECT_EQ(guid.size(), 36u);
    // Character 14 is the version digit, the first one after the second dash.
    EXPECT_EQ(guid[8] == '-' && guid[13] == '-' && guid[18] == '-' && guid[23] == '-' && guid[14] == '4', true) << guid;
    EXPECT_NE(guid, NewGuid());
}

TEST(Digest, UnpacksOnlyWholeDataWithinTheLimit) {
    // Longer than the 32768 bytes `Gunzip` unpacks at a time, so its loop has to run several
    // times.
    std::string plain(100000, 'x');
    std::string packed = Gzip(plain);
    EXPECT_LT(packed.size(), 1000u);
    EXPECT_EQ(Gunzip(packed), plain);
    EXPECT_EQ(Gunzip(packed + Gzip("y")), plain + "y");
    EXPECT_EQ(Gunzip(Gzip("")), "");
    // The limit itself is still allowed; one byte less fails.
    EXPECT_EQ(Gunzip(packed, 100000), plain);
    EXPECT_THROW(Gunzip(packed, 99999), Error);
    EXPECT_THROW(Gunzip(packed.substr(0, packed.size() - 1)), Error);
    EXPECT_THROW(Gunzip("no archive"), Error);
    EXPECT_THROW(Gunzip(""), Error);
    // A gzip archive ends in four bytes of CRC and four of length, so this flips a bit in the CRC
    // while the packed content stays whole.
    packed[packed.size() - 6] ^= 1;
    EXPECT_THROW(Gunzip(packed), Error);
}

TEST(Digest, WalletSignaturesNameTheirSigner) {
    std::string key(32, '\0');
    // The number 1 is the smallest valid private key; zero is refused below.
    key[31] = 1;
    std::string publicKey = WalletPublicKey(key), digest = Keccak256("message");
    EXPECT_EQ(WalletAddress(publicKey), "0x7E5F4552091A69125d5DfCb7b8C2659029395Bdf");
    std::string signature = WalletSign(key, digest);
    EXPECT_EQ(WalletSigner(signature, digest), publicKey);
    // A signature read with the wrong digest names a different signer here instead of failing.
    EXPECT_NE(WalletSigner(signature, Keccak256("other")), publicKey);
    EXPECT_THROW(WalletPublicKey(std::string(32, '\0')), Error);
    EXPECT_THROW(WalletPublicKey("short"), Error);
    signature[64] = 9;
    EXPECT_THROW(WalletSigner(signature, digest), Error);
}
