// A graphics driver that does nothing. It takes the real one's place in this program, so that frames tell our own time.
#include <GLES3/gl3.h>

#include <cstring>

// The parameter types contain commas, so they come in as variable arguments. C linkage and the GL
// calling convention give each function the symbol that the engine's calls are linked against.
#define NOTHING(name, ...) \
    extern "C" void GL_APIENTRY name(__VA_ARGS__) {}
// For the functions that hand out names. `Number` may be defined further down, since it is looked
// up only where the macro is used.
#define MAKES(name) \
    extern "C" void GL_APIENTRY name(GLsizei count, GLuint* names) { Number(count, names); }

// One counter serves all kinds of objects. It starts at 1 because 0 means "no object" in GL, and
// deleting gives nothing back, so a name does not come up twice.
static GLuint last = 1;
// With `last` at 5, asking for 3 names gives 5, 6 and 7 and leaves 8 for the next caller.
static void Number(GLsizei count, GLuint* names) {
    for (GLsizei i = 0; i < count; i++) names[i] = last++;
}

MAKES(glGenBuffers)
MAKES(glGenFramebuffers)
MAKES(glGenRenderbuffers)
MAKES(glGenTextures)
MAKES(glGenVertexArrays)
extern "C" GLuint GL_APIENTRY glCreateProgram() { return last++; }
// Shaders and programs draw on the same counter, so they never get 0, which GL uses to report that
// creating failed.
extern "C" GLuint GL_APIENTRY glCreateShader(GLenum) { return last++; }
// Each uniform is found, whatever its name. With -1 a caller might skip the work of setting it,
// and that work is part of what is measured.
extern "C" GLint GL_APIENTRY glGetUniformLocation(GLuint, const GLchar*) { return 1; }
// Claims 4 samples and answers 0 to other questions. It writes one value, so it suits only
// questions with a single answer.
extern "C" void GL_APIENTRY glGetIntegerv(GLenum what, GLint* value) { *value = what == GL_MAX_SAMPLES ? 4 : 0; }
// The 1 equals GL_TRUE, so a check of the link status passes; the shader version below does the
// same for compiling.
extern "C" void GL_APIENTRY glGetProgramiv(GLuint, GLenum, GLint* value) { *value = 1; }
extern "C" void GL_APIENTRY glGetShaderiv(GLuint, GLenum, GLint* value) { *value = 1; }
// Any combination of attachments counts as complete, so setting up render targets takes its normal
// path.
extern "C" GLenum GL_APIENTRY glCheckFramebufferStatus(GLenum) { return GL_FRAMEBUFFER_COMPLETE; }
NOTHING(glActiveTexture, GLenum)
NOTHING(glAttachShader, GLuint, GLuint)
NOTHING(glBindBuffer, GLenum, GLuint)
NOTHING(glBindFramebuffer, GLenum, GLuint)
NOTHING(glBindRenderbuffer, GLenum, GLuint)
NOTHING(glBindTexture, GLenum, GLuint)
NOTHING(glBindVertexArray, GLuint)
NOTHING(glBlendFunc, GLenum, GLenum)
NOTHING(glBlendFuncSeparate, GLenum, GLenum, GLenum, GLenum)
NOTHING(glBlitFramebuffer, GLint, GLint, GLint, GLint, GLint, GLint, GLint, GLint, GLbitfield, GLenum)
NOTHING(glClear, GLbitfield)
NOTHING(glClearColor, GLfloat, GLfloat, GLfloat, GLfloat)
NOTHING(glColorMask, GLboolean, GLboolean, GLboolean, GLboolean)
NOTHING(glCompileShader, GLuint)
NOTHING(glDeleteBuffers, GLsizei, const GLuint*)
NOTHING(glDeleteFramebuffers, GLsizei, const GLuint*)
NOTHING(glDeleteRenderbuffers, GLsizei, const GLuint*)
NOTHING(glDeleteShader, GLuint)
NOTHING(glDeleteTextures, GLsizei, const GLuint*)
NOTHING(glDeleteVertexArrays, GLsizei, const GLuint*)
NOTHING(glDepthFunc, GLenum)
NOTHING(glDepthMask, GLboolean)
NOTHING(glDisable, GLenum)
NOTHING(glDrawArrays, GLenum, GLint, GLsizei)
NOTHING(glDrawElements, GLenum, GLsizei, GLenum, const void*)
NOTHING(glDrawElementsInstanced, GLenum, GLsizei, GLenum, const void*, GLsizei)
NOTHING(glEnable, GLenum)
NOTHING(glEnableVertexAttribArray, GLuint)
NOTHING(glFramebufferRenderbuffer, GLenum, GLenum, GLenum, GLuint)
NOTHING(glFramebufferTexture2D, GLenum, GLenum, GLenum, GLuint, GLint)
NOTHING(glFrontFace, GLenum)
NOTHING(glGenerateMipmap, GLenum)
NOTHING(glInvalidateFramebuffer, GLenum, GLsizei, const GLenum*)
NOTHING(glLinkProgram, GLuint)
NOTHING(glPixelStorei, GLenum, GLint)
NOTHING(glPolygonOffset, GLfloat, GLfloat)
NOTHING(glReadPixels, GLint, GLint, GLsizei, GLsizei, GLenum, GLenum, void*)
NOTHING(glRenderbufferStorage, GLenum, GLenum, GLsizei, GLsizei)
NOTHING(glRenderbufferStorageMultisample, GLenum, GLsizei, GLenum, GLsizei, GLsizei)
NOTHING(glScissor, GLint, GLint, GLsizei, GLsizei)
NOTHING(glShaderSource, GLuint, GLsizei, const GLchar* const*, const GLint*)
NOTHING(glStencilFunc, GLenum, GLint, GLuint)
NOTHING(glStencilMask, GLuint)
NOTHING(glStencilOp, GLenum, GLenum, GLenum)
NOTHING(glTexParameteri, GLenum, GLenum, GLint)
NOTHING(glTexStorage2D, GLenum, GLsizei, GLenum, GLsizei, GLsizei)
NOTHING(glTexStorage3D, GLenum, GLsizei, GLenum, GLsizei, GLsizei, GLsizei)
NOTHING(glUniform1f, GLint, GLfloat)
NOTHING(glUniform1i, GLint, GLint)
NOTHING(glUniform3f, GLint, GLfloat, GLfloat, GLfloat)
NOTHING(glUniform4f, GLint, GLfloat, GLfloat, GLfloat, GLfloat)
NOTHING(glUniformMatrix4fv, GLint, GLsizei, GLboolean, const GLfloat*)
NOTHING(glUseProgram, GLuint)
NOTHING(glVertexAttribDivisor, GLuint, GLuint)
NOTHING(glVertexAttribPointer, GLuint, GLint, GLenum, GLboolean, GLsizei, const void*)

// What is handed over is read once, as any driver must.
static long read = 0;
// Copies the data in pieces of at most 64 KB into one buffer that is overwritten each time: 150000
// bytes go as 65536, 65536 and 18928. Null is allowed, as GL takes it to mean storage without
// content, and then nothing is copied.
static void Read(const void* data, size_t size) {
    static char copy[1 << 16];
    for (size_t at = 0; data && at < size; at += sizeof copy)
        std::memcpy(copy, static_cast<const char*>(data) + at, size - at < sizeof copy ? size - at : sizeof copy);
    read += long(size);
}
// Bytes for one pixel: GL_RG with half floats gives 2 * 2 = 4. Formats not named here count as
// four channels and types not named as four bytes, so the callers' copies depend on this table
// fitting what the engine uploads.
static size_t PixelSize(GLenum format, GLenum type) {
    size_t channels = format == GL_RED || format == GL_RED_INTEGER ? 1
                      : format == GL_RG || format == GL_RG_INTEGER ? 2
                                                                   : 4;
    return channels * (type == GL_UNSIGNED_BYTE ? 1 : type == GL_HALF_FLOAT ? 2 : 4);
}
extern "C" void GL_APIENTRY glBufferData(GLenum, GLsizeiptr size, const void* data, GLenum) {
    Read(data, size_t(size));
}
// The offset is ignored, because no buffer contents are kept.
extern "C" void GL_APIENTRY glBufferSubData(GLenum, GLintptr, GLsizeiptr size, const void* data) {
    Read(data, size_t(size));
}
extern "C" void GL_APIENTRY glTexImage2D(GLenum, GLint, GLint, GLsizei width, GLsizei height, GLint, GLenum format,
                                         GLenum type, const void* data) {
    // Rows are taken as lying close together, without padding. Each factor is widened before
    // multiplying, so a large picture does not overflow an int; 256 x 256 pixels of 4 bytes make
    // 262144, four rounds of copying.
    Read(data, size_t(width) * size_t(height) * PixelSize(format, type));
}
extern "C" void GL_APIENTRY glTexSubImage2D(GLenum, GLint, GLint, GLint, GLsizei width, GLsizei height, GLenum format,
                                            GLenum type, const void* data) {
    Read(data, size_t(width) * size_t(height) * PixelSize(format, type));
}
extern "C" void GL_APIENTRY glTexSubImage3D(GLenum, GLint, GLint, GLint, GLint, GLsizei width, GLsizei height,
                                            GLsizei depth, GLenum format, GLenum type, const void* data) {
    // Depth counts the layers handed over in this call, not those of the whole texture.
    Read(data, size_t(width) * size_t(height) * size_t(depth) * PixelSize(format, type));
}
