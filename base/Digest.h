#pragma once
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

// Digests come as raw bytes; `ToHex` makes them readable.
std::string Sha1(std::string_view data);
std::string Sha256(std::string_view data);
std::string Md5(std::string_view data);
std::string HmacSha1(std::string_view key, std::string_view data);
std::string HmacSha256(std::string_view key, std::string_view data);
std::string Keccak256(std::string_view data);
uint32_t Crc32(std::string_view data);

bool EqualSecrets(std::string_view a, std::string_view b);  // takes equally long wherever they differ

std::string ToHex(std::string_view bytes);   // lower case
std::string FromHex(std::string_view text);  // fails on anything but pairs of digits
std::string ToBase64(std::string_view bytes);
std::string FromBase64(std::string_view text);  // fails on broken text; line breaks are fine

std::string Gzip(std::string_view data);
// Fails on broken or cut data, and on more than `limit` bytes: a small download must not fill the memory.
std::string Gunzip(std::string_view data, size_t limit = 256 << 20);

std::string NewGuid();               // "8c1f0f6e-3b0e-4d0c-9a57-5d3f1f6b2a10"
std::string RandomBytes(int count);  // fit for keys

// The player's wallet. Private keys are 32 bytes; a broken one fails.
std::string WalletPublicKey(std::string_view privateKey);  // 64 bytes
std::string WalletAddress(std::string_view publicKey);     // "0x…" with its checksum in the letters' case
// Signs a 32-byte digest: 64 bytes and the recovery number 0 to 3.
std::string WalletSign(std::string_view privateKey, std::string_view digest);
// The public key that made a signature; fails when there is none.
std::string WalletSigner(std::string_view signature, std::string_view digest);
