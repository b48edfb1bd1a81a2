/*
 * Computes digests, converts bytes to and from text, packs data and handles wallet keys, with byte
 * strings going in and coming out. OpenSSL, zlib and secp256k1 do most of the work, while Keccak,
 * hexadecimal and Base64 reading are written out here. The wallet functions build on the rest: a
 * private key gives a public key, whose Keccak digest gives the address, and a signature with its
 * digest gives the public key back. Failures reported by the libraries are thrown as `Error`. The
 * functions share no changing state except the wallet context, which is made on first use.
 */
#include "base/Digest.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <openssl/rand.h>
#include <secp256k1.h>
#include <secp256k1_recovery.h>
#include <zlib.h>

#include <cstring>

#include "base/Error.h"

static const unsigned char* Bytes(std::string_view data) { return reinterpret_cast<const unsigned char*>(data.data()); }
static unsigned char* Bytes(std::string& data) { return reinterpret_cast<unsigned char*>(data.data()); }

static std::string Digest(const EVP_MD* kind, std::string_view data) {
    // OpenSSL writes straight into the string, so it must have the digest's full size beforehand.
    std::string digest(EVP_MD_get_size(kind), '\0');
    if (!EVP_Digest(data.data(), data.size(), Bytes(digest), nullptr, kind, nullptr)) throw Error("Digest failed");
    return digest;
}
std::string Sha1(std::string_view data) { return Digest(EVP_sha1(), data); }
std::string Sha256(std::string_view data) { return Digest(EVP_sha256(), data); }
std::string Md5(std::string_view data) { return Digest(EVP_md5(), data); }

static std::string Hmac(const EVP_MD* kind, std::string_view key, std::string_view data) {
    std::string digest(EVP_MD_get_size(kind), '\0');
    // An empty key still needs an address.
    const void* start = key.empty() ? "" : key.data();
    if (!HMAC(kind, start, static_cast<int>(key.size()), Bytes(data), data.size(), Bytes(digest), nullptr))
        throw Error("Digest failed");
    return digest;
}
std::string HmacSha1(std::string_view key, std::string_view data) { return Hmac(EVP_sha1(), key, data); }
std::string HmacSha256(std::string_view key, std::string_view data) { return Hmac(EVP_sha256(), key, data); }

// `crc32_z` takes the length as `size_t`, where plain `crc32` would cut it to 32 bits.
uint32_t Crc32(std::string_view data) { return static_cast<uint32_t>(crc32_z(0, Bytes(data), data.size())); }

// The five steps of one Keccak permutation, 24 rounds over 25 lanes.
static void Permute(uint64_t lanes[25]) {
    static const uint8_t shifts[] = {1,  3,  6,  10, 15, 21, 28, 36, 45, 55, 2,  14,
                                     27, 41, 56, 8,  25, 43, 62, 18, 39, 61, 20, 44};
    static const uint8_t places[] = {10, 7,  11, 17, 18, 3, 5,  16, 8,  21, 24, 4,
                                     15, 23, 19, 13, 12, 2, 20, 14, 22, 9,  6,  1};
    // Works for turns of 1 to 63 bits, as a shift by 64 is undefined. The calls below stay within
    // 1 to 62.
    auto turn = [](uint64_t value, int by) { return value << by | value >> (64 - by); };
    // Lives across the rounds: each round takes seven further bits from it, so setting it anew per
    // round would give every round the same constant.
    uint8_t feedback = 1;
    for (int round = 0; round < 24; round++) {
        // All five sums must be taken before any lane changes. Since rows are five lanes long, `i
        // % 5` is a lane's column, and each lane takes in the sums of the columns on both sides.
        uint64_t columns[5];
        for (int x = 0; x < 5; x++)
            columns[x] = lanes[x] ^ lanes[x + 5] ^ lanes[x + 10] ^ lanes[x + 15] ^ lanes[x + 20];
        for (int i = 0; i < 25; i++) lanes[i] ^= columns[(i + 4) % 5] ^ turn(columns[(i + 1) % 5], 1);
        // Moves the lanes in one chain with a single spare value: lane 1 goes to 10, the old 10 to
        // 7, and so on until the last one lands in 1. Lane 0 stays where it is. `shifts` and
        // `places` belong together index by index.
        uint64_t carried = lanes[1];
        for (int i = 0; i < 24; i++) {
            uint64_t next = lanes[places[i]];
            lanes[places[i]] = turn(carried, shifts[i]);
            carried = next;
        }
        for (int row = 0; row < 25; row += 5) {
            // Each lane depends on its two right neighbours as they were, so the row is copied
            // before it is overwritten.
            uint64_t old[5];
            memcpy(old, lanes + row, sizeof old);
            for (int x = 0; x < 5; x++) lanes[row + x] ^= ~old[(x + 1) % 5] & old[(x + 2) % 5];
        }
        for (int bit = 0; bit < 7; bit++) {
            // The positions touched are 0, 1, 3, 7, 15, 31 and 63.
            if (feedback & 1) lanes[0] ^= 1ull << ((1 << bit) - 1);
            feedback = static_cast<uint8_t>(feedback << 1 ^ (feedback & 0x80 ? 0x71 : 0));
        }
    }
}

// The padding starts with the byte 0x01, as Ethereum expects. SHA3-256 starts it with 0x06 and
// gives other digests, so OpenSSL's SHA3 can't replace this.
std::string Keccak256(std::string_view data) {
    constexpr size_t block = 136;
    uint64_t lanes[25] = {};
    std::string padded(data);
    padded += '\x01';
    // Rounds up to whole blocks. 135 bytes still fit one block, and both marks then share its last
    // byte as 0x81, which is why the end mark is or-ed in. 136 bytes need a second block.
    padded.resize((padded.size() + block - 1) / block * block);
    padded.back() |= '\x80';
    for (size_t at = 0; at < padded.size(); at += block) {
        // Fills the first 17 lanes, lowest byte first. The other eight are changed by `Permute`
        // alone.
        for (size_t i = 0; i < block; i++)
            lanes[i / 8] ^= static_cast<uint64_t>(static_cast<unsigned char>(padded[at + i])) << i % 8 * 8;
        Permute(lanes);
    }
    std::string digest(32, '\0');
    for (size_t i = 0; i < 32; i++) digest[i] = static_cast<char>(lanes[i / 8] >> i % 8 * 8);
    return digest;
}

bool EqualSecrets(std::string_view a, std::string_view b) {
    // `CRYPTO_memcmp` reads the same number of bytes from both, so the sizes must match first. Its
    // time doesn't depend on where the contents differ.
    return a.size() == b.size() && CRYPTO_memcmp(a.data(), b.data(), a.size()) == 0;
}

std::string ToHex(std::string_view bytes) {
    std::string text;
    for (unsigned char byte : bytes) {
        text += "0123456789abcdef"[byte >> 4];
        text += "0123456789abcdef"[byte & 15];
    }
    return text;
}

std::string FromHex(std::string_view text) {
    std::string bytes;
    auto digit = [](char c) -> int {
        if (c >= '0' && c <= '9') return c - '0';
        // Folds capitals onto small letters, so both cases are read.
        c |= 32;
        return c >= 'a' && c <= 'f' ? c - 'a' + 10 : -1;
    };
    for (size_t i = 0; i < text.size(); i += 2) {
        // An odd length leaves the last digit without a partner; -1 makes it fail like a wrong
        // character.
        int high = digit(text[i]), low = i + 1 < text.size() ? digit(text[i + 1]) : -1;
        if (high < 0 || low < 0) throw Error("Not a hexadecimal text");
        bytes += static_cast<char>(high << 4 | low);
    }
    return bytes;
}

std::string ToBase64(std::string_view bytes) {
    // Three bytes become four characters, with a started group filled up. The extra place is for
    // the zero that `EVP_EncodeBlock` writes at the end; its return value doesn't count that zero,
    // so the resize drops it.
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
    text.resize(EVP_EncodeBlock(Bytes(text), Bytes(bytes), static_cast<int>(bytes.size())));
    return text;
}

std::string FromBase64(std::string_view text) {
    std::string bytes;
    uint32_t held = 0;
    int bits = 0, count = 0, padding = 0;
    for (char c : text) {
        if (c == ' ' || c == '\t' || c == '\r' || c == '\n') continue;
        int value = c >= 'A' && c <= 'Z'   ? c - 'A'
                    : c >= 'a' && c <= 'z' ? c - 'a' + 26
                    : c >= '0' && c <= '9' ? c - '0' + 52
                    : c == '+'             ? 62
                    : c == '/'             ? 63
                                           : -1;
        // Padding counts toward the groups of four, while skipped white space doesn't.
        count++;
        if (c == '=') {
            padding++;
            continue;
        }
        if (value < 0 || padding > 0) throw Error("Not a Base64 text");
        held = held << 6 | value;
        bits += 6;
        if (bits >= 8) bytes += static_cast<char>(held >> (bits -= 8));
    }
    if (count % 4 != 0 || padding > 2) throw Error("Not a Base64 text");
    return bytes;
}

std::string Gzip(std::string_view data) {
    z_stream stream{};
    // 15 is the largest window, and adding 16 asks zlib for a gzip header and trailer. `Gunzip`
    // needs the same sum to accept them.
    if (deflateInit2(&stream, 6, Z_DEFLATED, 15 + 16, 8, Z_DEFAULT_STRATEGY) != Z_OK) throw Error("Packing failed");
    std::string packed(deflateBound(&stream, data.size()), '\0');
    stream.next_in = const_cast<unsigned char*>(Bytes(data));
    stream.avail_in = static_cast<unsigned>(data.size());
    stream.next_out = Bytes(packed);
    stream.avail_out = static_cast<unsigned>(packed.size());
    // zlib counts input in 32 bits, so larger data must not reach `deflate`. It is turned into an
    // error here rather than thrown, so that `deflateEnd` still runs.
    int result = data.size() > 0xFFFF0000 ? Z_DATA_ERROR : deflate(&stream, Z_FINISH);
    packed.resize(stream.total_out);
    deflateEnd(&stream);
    if (result != Z_STREAM_END) throw Error("Packing failed");
    return packed;
}

std::string Gunzip(std::string_view data, size_t limit) {
    z_stream stream{};
    std::string plain;
    if (data.size() > 0xFFFF0000 || inflateInit2(&stream, 15 + 16) != Z_OK) throw Error("Unpacking failed");
    stream.next_in = const_cast<unsigned char*>(Bytes(data));
    stream.avail_in = static_cast<unsigned>(data.size());
    char part[32768];
    int result;
    // Unpacks piece by piece, so the result passes the limit by at most one part before the loop
    // stops. Empty or cut input ends it with an error from `inflate`, which can't get any further.
    // After a complete archive, a next byte of 0x1F starts another one; anything else there is
    // ignored.
    do {
        stream.next_out = reinterpret_cast<unsigned char*>(part);
        stream.avail_out = sizeof part;
        result = inflate(&stream, Z_NO_FLUSH);
        plain.append(part, sizeof part - stream.avail_out);
        // A file may be several packed ones in a row.
        if (result == Z_STREAM_END && stream.avail_in > 0 && *stream.next_in == 0x1F) result = inflateReset(&stream);
    } while (result == Z_OK && plain.size() <= limit);
    inflateEnd(&stream);
    // Must come before the check of `result`: leaving the loop because of the size can leave
    // `Z_OK`, which would be reported as broken data.
    if (plain.size() > limit) throw Error("Unpacked data is larger than allowed");
    if (result != Z_STREAM_END) throw Error("Packed data is broken");
    return plain;
}

std::string RandomBytes(int count) {
    std::string bytes(count, '\0');
    if (RAND_bytes(Bytes(bytes), count) != 1) throw Error("No random bytes");
    return bytes;
}

std::string NewGuid() {
    std::string bytes = RandomBytes(16);
    // Marks the GUID as version 4, a random one; the next line sets the two variant bits. The
    // other 122 bits stay random.
    bytes[6] = static_cast<char>((bytes[6] & 0x0F) | 0x40);
    bytes[8] = static_cast<char>((bytes[8] & 0x3F) | 0x80);
    std::string text = ToHex(bytes);
    // Goes from back to front, so that an inserted dash doesn't move the places still to come.
    for (int place : {20, 16, 12, 8}) text.insert(place, 1, '-');
    return text;
}

// ---- Wallet

static secp256k1_context* Context() {
    // Made once, even when several threads ask first, and kept until the program ends. If the
    // setup throws, the next call tries again.
    static secp256k1_context* const context = [] {
        secp256k1_context* made = secp256k1_context_create(SECP256K1_CONTEXT_SIGN | SECP256K1_CONTEXT_VERIFY);
        // Blinds the computation against observers.
        std::string seed = RandomBytes(32);
        if (!secp256k1_context_randomize(made, Bytes(seed))) throw Error("No wallet functions");
        return made;
    }();
    return context;
}

static std::string Written(const secp256k1_pubkey& key) {
    unsigned char bytes[65];
    size_t size = sizeof bytes;
    secp256k1_ec_pubkey_serialize(Context(), bytes, &size, &key, SECP256K1_EC_UNCOMPRESSED);
    // The uncompressed form is a tag byte followed by two coordinates of 32 bytes. The tag is left
    // out, because `WalletAddress` must digest the coordinates alone.
    return {reinterpret_cast<char*>(bytes) + 1, 64};
}

std::string WalletPublicKey(std::string_view privateKey) {
    secp256k1_pubkey key;
    // The library gets no length and reads 32 bytes, so the size is checked first. It refuses zero
    // and numbers not below the curve's order.
    if (privateKey.size() != 32 || !secp256k1_ec_pubkey_create(Context(), &key, Bytes(privateKey)))
        throw Error("Not a private key");
    return Written(key);
}

std::string WalletAddress(std::string_view publicKey) {
    if (publicKey.size() != 64) throw Error("Not a public key");
    // The address is the last 20 of the 32 digest bytes.
    std::string address = ToHex(std::string_view(Keccak256(publicKey)).substr(12));
    // The checksum digests the address as lower case text, not its bytes. A letter becomes a
    // capital where the digit at the same place in `check` is 8 or more; 'a' to 'f' pass that
    // comparison as well, since they sort after the digits.
    std::string check = ToHex(Keccak256(address));
    for (size_t i = 0; i < address.size(); i++)
        if (address[i] >= 'a' && check[i] >= '8') address[i] -= 32;
    return "0x" + address;
}

std::string WalletSign(std::string_view privateKey, std::string_view digest) {
    secp256k1_ecdsa_recoverable_signature signature;
    if (privateKey.size() != 32 || digest.size() != 32 ||
        !secp256k1_ecdsa_sign_recoverable(Context(), &signature, Bytes(digest), Bytes(privateKey), nullptr, nullptr))
        throw Error("Not a private key and a digest");
    std::string bytes(65, '\0');
    int recovery = 0;
    secp256k1_ecdsa_recoverable_signature_serialize_compact(Context(), Bytes(bytes), &recovery, &signature);
    // Stored as the plain number, not as the character '0' to '3'; `WalletSigner` expects it that
    // way.
    bytes[64] = static_cast<char>(recovery);
    return bytes;
}

std::string WalletSigner(std::string_view signature, std::string_view digest) {
    secp256k1_ecdsa_recoverable_signature parsed;
    secp256k1_pubkey key;
    // The recovery number is checked before the library sees it, because an illegal argument there
    // ends the program by default. Success only means that some key fits: another digest usually
    // gives another key, so the caller must compare the result with the one expected.
    if (signature.size() != 65 || digest.size() != 32 || signature[64] < 0 || signature[64] > 3 ||
        !secp256k1_ecdsa_recoverable_signature_parse_compact(Context(), &parsed, Bytes(signature), signature[64]) ||
        !secp256k1_ecdsa_recover(Context(), &key, &parsed, Bytes(digest)))
        throw Error("Not a signature");
    return Written(key);
}
