const { CodeGenerator, withMainApplication } = require('expo/config-plugins');

/**
 * Where a line breaks before the answer, okhttp (4.9.2) sends a request again, unseen, unless its body can be written once only.
 * Such a request gets a new connection: an old one may have been closed since, and okhttp doesn't look for 10 seconds.
 */
const interceptor = `    com.facebook.react.modules.network.OkHttpClientProvider.run {
      setOkHttpClientFactory {
        val connections = okhttp3.ConnectionPool()
        // Else okhttp sends five at a time to a server, and slow reports hold up all the rest.
        val manyAtOnce = okhttp3.Dispatcher().apply { maxRequestsPerHost = maxRequests }
        createClientBuilder().dispatcher(manyAtOnce).connectionPool(connections).addInterceptor { chain ->
          val request = chain.request()
          val body = request.body
          if (body == null || request.header("Sent-Once") == null) return@addInterceptor chain.proceed(request)
          connections.evictAll()
          val once = object : okhttp3.RequestBody() {
            override fun contentType() = body.contentType()
            override fun contentLength() = body.contentLength()
            override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
            override fun isOneShot() = true
          }
          chain.proceed(request.newBuilder().removeHeader("Sent-Once").method(request.method, once).build())
        }.build()
      }
    }`;

/** Android sends a change once (`sentOnce`); what becomes of it without an answer is for the app to say. */
module.exports = (config) =>
  withMainApplication(config, (android) => {
    const { contents: src } = android.modResults;
    const added = { tag: 'one-sending', newSrc: interceptor, anchor: /loadReactNative\(this\)/, offset: 0 };
    android.modResults.contents = CodeGenerator.mergeContents({ src, comment: '//', ...added }).contents;
    return android;
  });
